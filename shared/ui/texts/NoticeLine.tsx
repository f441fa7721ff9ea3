/*
 * Lays out a sign, a text and optional children in one line that fades in when it appears.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { Glyph } from '../pictures/Glyph';
import { moving, MovingView } from '../motion/moving';
import { useEntered } from '../motion/useEntered';
import { STYLES } from '../theme/styles';
import { Text } from './Text';
import { THEME } from '../theme/theme';

/** A short notice over a screen. The children are drawn at its end. */
export function NoticeLine({ icon, text, children }: PropsWithChildren<{ icon: GlyphName; text: string }>) {
  // The opacity is 0 until this turns true. QuietLine mounts a new NoticeLine whenever it shows
  // one, so the fade starts afresh, but it unmounts the line at once, without fading out.
  const isUp = useEntered();
  return (
    <MovingView style={[styles.line, { opacity: isUp ? 1 : 0 }]}>
      <Glyph name={icon} size={20} color={THEME.WHITE} />
      <Text style={styles.text}>{text}</Text>
      {children}
    </MovingView>
  );
}

/**
 * The text may shrink, so a long one wraps and leaves room for the children.
 */
const styles = StyleSheet.create({
  line: {
    ...STYLES.rows,
    ...moving(250, 'opacity'),
    gap: 8,
    maxWidth: 520,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: THEME.CARD_RADIUS,
    backgroundColor: THEME.VEIL,
  },
  text: { flexShrink: 1, fontSize: THEME.FONT_P, color: THEME.WHITE },
});
