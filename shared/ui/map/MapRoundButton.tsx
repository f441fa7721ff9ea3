import { StyleSheet, type ViewStyle } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { Glyph } from '../pictures/Glyph';
import { PressableScale } from '../buttons/PressableScale';
import { Spinner } from '../screen/Spinner';
import { STYLES } from '../theme/styles';
import { THEME } from '../theme/theme';
import { TransformImageView } from '../pictures/TransformImageView';

interface MapRoundButtonProps {
  /** The name of a sign from the "material" set. */
  icon?: GlyphName;
  /** Says for screen readers what the button does. */
  label: string;
  /** A picture in place of the sign. */
  image?: string | number;
  iconColor?: string;
  backgroundColor?: string;
  /** The button's action is running. */
  isBusy?: boolean;
  onPress: () => void;
  style?: ViewStyle;
}

/** A round button that lies over a map. */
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
