import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { FontGSansSemiBold, lineHeightOf, NokoraRegular } from '../fonts/fonts';
import { getLook } from '../theme/looks';
import { STYLES } from '../theme/styles';
import { Text } from './Text';
import { THEME } from '../theme/theme';

interface LabelValueRowProps {
  title?: string | null;
  value?: string | null;
  /** The value is on its way: its place is kept. */
  isLoading?: boolean;
}

/** A label at the left and its value at the right. */
export function LabelValueRow({ title, value, isLoading }: LabelValueRowProps) {
  const { language } = useHookLanguage();
  const isStrong = getLook().hasStrongValues && language === 'kh';
  return (
    <View style={styles.row}>
      <Text style={styles.title}>{title || strings('Unknown')}</Text>
      <Text weight="semi" style={[styles.value, isStrong && styles.strong]}>
        {isLoading ? ' ' : value || '-'}
      </Text>
      {isLoading && <View style={styles.expected} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...STYLES.rows, gap: 12, paddingVertical: 2 },
  title: { flexShrink: 1, fontSize: THEME.FONT_P },
  value: { flex: 1, fontSize: THEME.FONT_H6, textAlign: 'right' },
  expected: { position: 'absolute', right: 0, width: 96, height: 12, borderRadius: 6, backgroundColor: THEME.IMAGE_BACKGROUND },
  // Khmer has no semi-bold of its own; its marks need their room in this face too.
  strong: { ...FontGSansSemiBold, lineHeight: lineHeightOf(THEME.FONT_H6, NokoraRegular.fontFamily) },
});
