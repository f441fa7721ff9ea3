import { StyleSheet, type ViewStyle } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { Glyph } from '../pictures/Glyph';
import { PressableScale } from '../buttons/PressableScale';
import { Spinner } from '../screen/Spinner';
import { STYLES } from '../theme/styles';
import { THEME } from '../theme/theme';
import { TransformImageView } from '../pictures/TransformImageView';

interface MapRoundButtonProps {
  /** A glyph of the "material" set. */
  icon?: GlyphName;
  /** What the button does, for those who can't see the sign. */
  label: string;
  /** Takes the place of the glyph. */
  image?: string | number;
  iconColor?: string;
  backgroundColor?: string;
  /** What it does is under way. */
  isBusy?: boolean;
  onPress: () => void;
  style?: ViewStyle;
}

/** A round button that floats over a map. */
export const MapRoundButton = ({ icon, label, image, iconColor = THEME.LINK, backgroundColor = THEME.WHITE, isBusy, onPress, style }: MapRoundButtonProps) => (
  <PressableScale accessibilityLabel={label} aria-busy={isBusy} scale={0.95} onPress={onPress} style={[styles.button, { backgroundColor }, style]}>
    {isBusy ? (
      <Spinner color={iconColor} />
    ) : image ? (
      <TransformImageView source={typeof image === 'string' ? { uri: image } : image} size="200" style={styles.image} />
    ) : (
      icon && <Glyph set="material" name={icon} size={28} color={iconColor} />
    )}
  </PressableScale>
);

const styles = StyleSheet.create({
  button: { ...STYLES.center, ...STYLES.shadow, width: 50, height: 50, borderRadius: 25 },
  image: { width: 28, height: 28, borderRadius: 14 },
});
