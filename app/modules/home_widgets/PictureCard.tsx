/*
 * Stacks words over a picture. The picture fills the card, a veil that darkens downwards lies on
 * it, and the title, description and children follow in the normal layout. Later siblings are
 * painted over earlier ones, so this order keeps the words readable. The card itself handles no
 * press.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ImageKey, IMAGES } from '@/shared/ui/images';
import { Picture } from '@/shared/ui/Picture';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';

interface PictureCardProps {
  /**
   * A key of `IMAGES`, not an address.
   */
  image: ImageKey;
  title: string;
  description: string;
}

/** Dark where the words stand. */
const VEIL = ['rgba(0,0,0,0)', 'rgba(0,0,0,.35)', 'rgba(0,0,0,.75)'] as const;

/** A picture that says what it leads to; what can be done with it are its children. */
export const PictureCard = ({ image, title, description, children }: PropsWithChildren<PictureCardProps>) => (
  <View style={styles.card}>
    <Picture alt="" source={IMAGES[image]} contentFit="cover" style={StyleSheet.absoluteFill} />
    <LinearGradient colors={VEIL} style={StyleSheet.absoluteFill} />
    <View style={styles.words}>
      <Text weight="bold" subheading style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{description}</Text>
    </View>
    {children}
  </View>
);

/**
 * The content is pushed to the bottom, where the veil is darkest. The height is only a minimum, so
 * long texts or tall children make the card grow.
 */
const styles = StyleSheet.create({
  card: { justifyContent: 'flex-end', minHeight: 180, marginTop: 16, marginHorizontal: 12, borderRadius: THEME.CARD_RADIUS, overflow: 'hidden' },
  words: { gap: 4, padding: 16 },
  title: { ...STYLES.text_dark_shadow, fontSize: THEME.FONT_H4, color: THEME.WHITE },
  text: { ...STYLES.text_dark_shadow, fontSize: THEME.FONT_H7, color: THEME.WHITE },
});
