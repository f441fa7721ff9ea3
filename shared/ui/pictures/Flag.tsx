import { StyleSheet } from 'react-native';
import { isTablet } from '@/platform/device';
import type { LanguageCode } from '@/shared/i18n/catalogue';
import { LANGUAGES } from '@/shared/i18n/languages';
import { IMAGES } from './images';
import { getLook } from '../theme/looks';
import { Picture } from './Picture';
import { STYLES } from '../theme/styles';
import { THEME } from '../theme/theme';

/** Languages without a large flag. All others have one for tablets, if the edition uses large flags. */
const ALWAYS_SMALL: readonly (LanguageCode | undefined)[] = ['thai', 'fr', 'es'];

/** The round flag of a language; the English flag for an unknown code. */
export function switchFlag(language?: LanguageCode) {
  const flag = LANGUAGES.find(({ code }) => code === language)?.flag ?? 'ENGLISH_FLAG';
  const isBig = getLook().hasBigFlags && isTablet() && !ALWAYS_SMALL.includes(language);
  return <Picture alt="" source={IMAGES[flag]} style={[isBig ? STYLES.bigFlag : STYLES.language, styles.edge]} contentFit="cover" />;
}

// On a white background, the white flags of Japan and Korea need an edge.
const styles = StyleSheet.create({ edge: { borderWidth: 1, borderColor: THEME.BORDER_COLOR } });
