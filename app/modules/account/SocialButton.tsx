/*
 * Draws a sign-in button with a title in the middle and a logo at its left. While its own sign-in
 * runs, a spinner takes the logo's place in a box of fixed width, so the title doesn't move.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Picture } from '@/shared/ui/pictures/Picture';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TouchableScale } from '@/shared/ui/buttons/TouchableScale';

interface SocialButtonProps {
  title: string;
  logo?: number;
  /** Whether the sign-in of this button is running. */
  progress: boolean;
  /**
   * Separate from `progress`: a locked page disables the buttons of the other ways too, but the
   * spinner belongs to one.
   */
  disable: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** One way to sign in. */
export function SocialButton({ title, logo, progress, disable, onPress, style, textStyle }: SocialButtonProps) {
  // `textStyle` may be missing or a nested list, so it is flattened before its colour is read. The
  // spinner thus matches the title, for example white on the filled guest button.
  const { color = THEME.TEXT } = StyleSheet.flatten(textStyle) ?? {};
  // Used on both sides of the title: 2 × 56 = 112 with a logo, 2 × 36 = 72 without, which leaves a
  // longer title more room.
  const side = [styles.sign, !logo && styles.narrow];
  return (
    <TouchableScale disabled={disable} aria-disabled={disable} aria-busy={progress} onPress={onPress} style={[styles.button, style]}>
      <View style={side}>{progress ? <Spinner color={color} /> : logo && <Picture alt="" source={logo} contentFit="contain" style={styles.logo} />}</View>
      <Text weight="bold" style={[styles.title, textStyle]}>
        {title}
      </Text>
      {/* An empty space as wide as the logo keeps the title in the middle. */}
      <View style={side} />
    </TouchableScale>
  );
}

const styles = StyleSheet.create({
  button: {
    ...STYLES.rows,
    alignSelf: 'stretch',
    minHeight: 52,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.RADIUS_BUTTON,
    backgroundColor: THEME.WHITE,
  },
  sign: { ...STYLES.center, width: 56 },
  narrow: { width: 36 },
  logo: { width: 22, height: 22 },
  title: { flex: 1, fontSize: THEME.FONT_H6, textAlign: 'center' },
});
