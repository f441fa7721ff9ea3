/*
 * Draws placeholders that fade in and out until the real content replaces them. `Awaited` holds
 * the timer and tells screen readers that something is loading; `Skeleton` fills it with card
 * shapes, five unless told otherwise. The timer only flips a flag, and the transition in the
 * styles draws the change between the two opacities.
 */
import { type PropsWithChildren, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { moving, MovingView } from '../motion/moving';
import { STYLES } from '../theme/styles';
import { THEME } from '../theme/theme';

/**
 * In milliseconds. It is both the timer's interval and the length of the fade, so one fade ends
 * about when the next begins, and a full cycle takes 1800. Change both together.
 */
const BREATH = 900;

/** Shows pale shapes in place of something that is still loading. */
export function Awaited({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  const [pale, setPale] = useState(false);
  useEffect(() => {
    // The updater form is needed because the effect runs once and would otherwise always see the
    // first value of `pale`.
    const breathing = setInterval(() => setPale((was) => !was), BREATH);
    return () => clearInterval(breathing);
  }, []);
  // The caller's style comes last and so can replace the opacity, which would stop the visible
  // fading.
  return (
    <MovingView role="progressbar" aria-label={strings('loading')} aria-busy style={[styles.awaited, { opacity: pale ? 0.5 : 1 }, style]}>
      {children}
    </MovingView>
  );
}

/** Pale shapes of cards, for a list that is still loading. */
export const Skeleton = ({ rows = 5, backgroundColor }: { rows?: number; backgroundColor?: string }) => (
  <Awaited style={styles.list}>
    {Array.from({ length: rows }, (_, row) => (
      <View key={row} style={[STYLES.sectionBox, styles.card, !!backgroundColor && { backgroundColor }]}>
        <View style={styles.picture} />
        <View style={styles.lines}>
          <View style={[styles.line, styles.title]} />
          <View style={styles.line} />
          <View style={[styles.line, styles.short]} />
        </View>
      </View>
    ))}
  </Awaited>
);

const styles = StyleSheet.create({
  awaited: { pointerEvents: 'none', ...moving(BREATH, 'opacity') },
  list: { gap: 12, padding: 12 },
  card: { flexDirection: 'row', gap: 12, padding: 16 },
  picture: { width: 56, height: 56, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.IMAGE_BACKGROUND },
  lines: { flex: 1, gap: 8 },
  line: { height: 12, borderRadius: 6, backgroundColor: THEME.IMAGE_BACKGROUND },
  title: { width: '60%', height: 16, borderRadius: 8 },
  short: { width: '40%' },
});
