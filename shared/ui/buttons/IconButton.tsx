import { StyleSheet } from 'react-native';
import type { GlyphName, GlyphSet } from '@/shared/domain/menus';
import { Glyph } from '../pictures/Glyph';
import { PressableScale, type PressableScaleProps } from './PressableScale';
import { THEME } from '../theme/theme';

interface IconButtonProps extends Omit<PressableScaleProps, 'children'> {
  icon: GlyphName;
  set?: GlyphSet;
  /** Says for screen readers what the button does. */
  label: string;
  size?: number;
  color?: string;
}

/** A sign that can be pressed, in an area that is large enough for a thumb. */
export function IconButton({ icon, set, label, size = 24, color = THEME.TEXT, disabled, style, ...rest }: IconButtonProps) {
  return (
    <PressableScale {...rest} disabled={disabled} accessibilityLabel={label} style={[styles.button, disabled && styles.disabled, style]}>
      <Glyph name={icon} set={set} size={size} color={color} />
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
});
