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
  /** The value is still loading, so its place is kept free. */
  isLoading?: boolean;
}

/** A label on the left and its value on the right. */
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
  // There is no semi-bold Khmer font, so this is a Latin one. Its line is as high as Khmer marks need.
  strong: { ...FontGSansSemiBold, lineHeight: lineHeightOf(THEME.FONT_H6, NokoraRegular.fontFamily) },
});
