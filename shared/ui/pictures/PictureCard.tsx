import type { PropsWithChildren } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type ImageKey, IMAGES } from './images';
import { Picture, type PictureProps } from './Picture';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';
import { WordsVeil } from './WordsVeil';

interface PictureCardProps {
  image: ImageKey;
  /** The part of the picture that is never cut off; without a value, its middle. */
  imagePosition?: PictureProps['contentPosition'];
  /** A small line above the title. */
  label?: string;
  title: string;
  description: string;
  /** Shows dark words on a light background, for a bright picture. */
  isLight?: boolean;
  /** Called when somebody touches the card, but not one of its children. */
  onPress?: () => void;
  /** Says for screen readers what a touch of the card does, if the title doesn't. */
  action?: string;
  role?: 'link';
  style?: StyleProp<ViewStyle>;
}

/** A card with a picture and a text that says where the card leads. Its children can be further buttons. */
export function PictureCard({
  image,
  imagePosition,
  label,
  title,
  description,
  isLight,
  onPress,
  action = title,
  role,
  style,
  children,
}: PropsWithChildren<PictureCardProps>) {
  const colour = isLight ? styles.darkWords : styles.lightWords;
  return (
    <View style={[styles.card, style]}>
      <Picture alt="" source={IMAGES[image]} contentFit="cover" contentPosition={imagePosition} style={StyleSheet.absoluteFill} />
      <View style={styles.words}>
        <WordsVeil isLight={isLight} />
        {!!label && (
          <Text weight="semi" style={[styles.label, colour]}>
            {label}
          </Text>
        )}
        <Text weight="bold" subheading style={[styles.title, colour]}>
          {title}
        </Text>
        <Text style={[styles.text, colour]}>{description}</Text>
      </View>
      {onPress && <Pressable accessibilityRole={role ?? 'button'} accessibilityLabel={action} onPress={onPress} style={StyleSheet.absoluteFill} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { justifyContent: 'flex-end', minHeight: 200, marginTop: 16, marginHorizontal: 12, borderRadius: THEME.CARD_RADIUS, ...STYLES.clipped },
  words: { gap: 4, padding: 16 },
  lightWords: { ...STYLES.text_dark_shadow, color: THEME.WHITE },
  darkWords: { color: THEME.TEXT },
  label: { fontSize: THEME.FONT_S },
  title: { fontSize: THEME.FONT_H4 },
  text: { fontSize: THEME.FONT_H7 },
});
