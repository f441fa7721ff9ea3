/*
 * Draws a film as one pressable card, with the cover behind, a darkened foot for the title and a
 * play sign. The press only calls the handler it was given; playing is left to the parent. The
 * title is picked by an exported function, which the parent also uses for the name it passes on,
 * so the card and the player's header agree.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { khmerOrEnglish } from '@/shared/domain/languageTexts';
import type { LanguageCode } from '@/shared/i18n/languages';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import type { Tutorial } from './tutorials';

/** Films have a Khmer and an English title. */
export const titleOf = ({ title, title_en }: Tutorial, language: LanguageCode): string => khmerOrEnglish(language, title, title_en);

/** A film with its picture and title. */
export function SupportPlayerCard({ item, onPress }: { item: Tutorial; onPress: () => void }) {
  const { language } = useHookLanguage();
  // `!!` turns a missing or empty address into `false`, since a bare empty string inside a View is
  // an error in React Native. Without a cover the dark blue background stays visible behind the
  // white title. The gradient comes after the cover and so darkens it, from clear at its top to 75
  // percent black at its end.
  return (
    <PressableScale onPress={onPress} style={[STYLES.shadow_facebook, styles.card]}>
      {!!item.cover?.downloadUrl && <TransformImageView source={{ uri: item.cover.downloadUrl }} size="680" style={StyleSheet.absoluteFill} />}
      <LinearGradient colors={['rgba(0,0,0,0)', 'rgba(0,0,0,.75)']} style={styles.foot}>
        <View style={STYLES.flx1}>
          <Text style={styles.label}>Orvanta</Text>
          <Text weight="bold" style={styles.title}>
            {titleOf(item, language)}
          </Text>
        </View>
        <View style={styles.play}>
          <Glyph name="play" size={24} color={THEME.BLUE_LABEL} />
        </View>
      </LinearGradient>
    </PressableScale>
  );
}

/**
 * The height is a share of the viewport: 760 / 3.8 gives 200. The 3 of left padding moves the play
 * triangle slightly to the right, as it looks off centre in a circle otherwise.
 */
const styles = StyleSheet.create({
  card: { ...STYLES.center, height: THEME.VIEW_PORT_HEIGHT / 3.8, overflow: 'hidden', borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.DARK_BLUE_LABEL },
  play: { ...STYLES.center, width: 50, height: 50, paddingLeft: 3, borderRadius: 25, backgroundColor: THEME.WHITE },
  foot: { ...STYLES.rows, gap: 12, position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: 32, paddingBottom: 12, paddingHorizontal: 16 },
  label: { fontSize: THEME.FONT_P, color: THEME.WHITE },
  title: { fontSize: THEME.FONT_H5, color: THEME.WHITE },
});
