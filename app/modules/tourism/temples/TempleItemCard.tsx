/*
 * Draws a sight as a picture that fills the card, with the words laid over its lower end. Both the
 * cover and the author's photo get their sources from sourceOf, so a missing address leads to a
 * bundled picture. The card knows nothing of routes: the press goes to the caller.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Temple } from '@/shared/domain/records/places';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IMAGES } from '@/shared/ui/pictures/images';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { WordsVeil } from '@/shared/ui/pictures/WordsVeil';

interface TempleItemCardProps {
  /**
   * Fields may be missing. The texts then stay empty, and the pictures fall back.
   */
  item: Partial<Temple>;
  onPress: () => void;
}

/**
 * An empty address counts as missing, like null. The bundled picture is passed on as instead in
 * both cases, so the result can be spread straight into TransformImageView.
 */
const sourceOf = (address: string | null | undefined, instead: number) => ({ source: address ? { uri: address } : instead, instead });

/** A sight as a large picture with its most important facts. */
export function TempleItemCard({ item: { thumbnail, short_title, tour, short_description, auther }, onPress }: TempleItemCardProps) {
  const { height } = useWindowDimensions();
  // This is a minimum and not a fixed height: in a window 840 high the card starts at 240 and
  // grows with longer words. The cover is positioned absolutely and comes first, so it takes no
  // room and lies behind the words.
  return (
    <PressableScale onPress={onPress} style={[styles.card, { minHeight: height / 3.5 }]}>
      <TransformImageView {...sourceOf(thumbnail?.downloadUrl, IMAGES.BG_BUY_TICKET)} size="680" style={StyleSheet.absoluteFill} />
      <View style={styles.words}>
        <WordsVeil />
        <Text weight="bold" style={[styles.text, styles.title]}>
          {short_title?.trim()}
        </Text>
        <Text weight="semi" style={styles.text}>
          {tour}
        </Text>
        <Text numberOfLines={3} style={styles.text}>
          {short_description?.trim()}
        </Text>
        <View style={styles.author}>
          <TransformImageView {...sourceOf(auther?.profile?.downloadUrl, IMAGES.AVATAR_ACCOUNT)} size="200" style={styles.photo} />
          <Text weight="semi" style={[styles.text, styles.name]}>
            {auther?.name}
          </Text>
          <View style={styles.more}>
            <Text weight="bold" style={[styles.text, styles.small]}>
              {strings('ReadMore')}
            </Text>
            <Glyph name="chevron-forward" size={14} color={THEME.WHITE} />
          </View>
        </View>
      </View>
    </PressableScale>
  );
}

/**
 * The card pushes its content to the lower end, which keeps the words at the bottom of a tall
 * picture. In the title's style array title follows text, so its shadow values win where both set
 * one. A radius of 20 on 40 × 40 makes the author's photo round.
 */
const styles = StyleSheet.create({
  card: { justifyContent: 'flex-end', marginTop: 12, marginHorizontal: 15, borderRadius: THEME.CARD_RADIUS, overflow: 'hidden' },
  words: { gap: 4, padding: 12 },
  text: { ...STYLES.text_light_shadow, color: THEME.WHITE },
  title: { ...STYLES.text_dark_shadow, fontSize: THEME.FONT_H2 },
  author: { ...STYLES.rows, gap: 8, marginTop: 4 },
  photo: { width: 40, height: 40, borderRadius: 20 },
  name: { flex: 1, fontSize: THEME.FONT_P },
  more: { ...STYLES.rows, gap: 2, paddingVertical: 6, paddingHorizontal: 12, borderRadius: THEME.RADIUS_BUTTON, backgroundColor: 'rgba(0,0,0,.5)' },
  small: { fontSize: THEME.FONT_P },
});
