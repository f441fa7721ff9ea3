import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Text } from './Text';
import { THEME } from '../theme/theme';

interface DetailInfoRowProps {
  title?: string | null;
  value?: string | null;
  /** Leaves out the line under the row. */
  isLast?: boolean;
  /** Added to the label's style. */
  style?: StyleProp<TextStyle>;
}

/** A label with its value below, for pages where nothing can be changed. */
export const DetailInfoRow = memo(({ title, value, isLast, style }: DetailInfoRowProps) => (
  <View style={[styles.row, !isLast && styles.separated]}>
    <Text style={[styles.label, style]}>{title || strings('Unknown')}</Text>
    <Text weight="bold" style={styles.value}>
      {value || '-'}
    </Text>
  </View>
));

const styles = StyleSheet.create({
  row: { gap: 4, marginHorizontal: 16, paddingVertical: 12 },
  separated: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: THEME.BORDER_COLOR },
  label: { fontSize: THEME.FONT_P, color: THEME.DARK_BLUE_LABEL },
  value: { fontSize: THEME.FONT_H5 },
});
