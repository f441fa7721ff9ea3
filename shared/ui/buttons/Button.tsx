/*
 * Puts a text, and a sign or a spinner before it, on a PressableScale, which handles the touch and
 * the shrinking. `kind` picks the ground, and the colour of text, sign and spinner is chosen to
 * match.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { Glyph } from '../pictures/Glyph';
import { PressableScale, type PressableScaleProps } from './PressableScale';
import { Spinner } from '../screen/Spinner';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';

interface ButtonProps extends Omit<PressableScaleProps, 'children' | 'style'> {
  label: string;
  /** The name of a sign to draw before the text. */
  icon?: GlyphName;
  /** "main" stands out and is for the main action; "quiet" is for other actions. */
  kind?: 'main' | 'quiet' | 'destructive';
  /**
   * Blocks presses and puts the spinner in the place of the icon, but keeps the ground of the
   * kind; only `disabled` turns it grey.
   */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A button with a text, for pop-ups and empty screens. */
export function Button({ label, icon, kind = 'main', loading, disabled, style, ...rest }: ButtonProps) {
  // A disabled quiet button gets white as well, because its light ground is then replaced by the
  // grey one.
  const colour = kind === 'quiet' && !disabled ? THEME.BLUE_LABEL : THEME.WHITE;
  return (
    <PressableScale
      {...rest}
      disabled={disabled || loading}
      aria-disabled={!!disabled}
      aria-busy={!!loading}
      style={[styles.button, styles[kind], disabled && styles.disabled, style]}
    >
      {loading && <Spinner color={colour} />}
      {icon && !loading && <Glyph name={icon} size={20} color={colour} />}
      <Text weight="semi" style={[styles.label, { color: colour }]}>
        {label}
      </Text>
    </PressableScale>
  );
}

/**
 * `main`, `quiet` and `destructive` are looked up by `kind`, so a new kind needs an entry of the
 * same name here. Later styles win: the kind, then `disabled`, then the caller's `style`.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: THEME.RADIUS_BUTTON,
  },
  main: { backgroundColor: THEME.LINK },
  quiet: { backgroundColor: THEME.LIGHT_BLUE },
  destructive: { backgroundColor: THEME.RED },
  disabled: { backgroundColor: THEME.CHAT_RECEIVER_GRAY },
  label: { fontSize: THEME.FONT_H6, textAlign: 'center' },
});
