import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { MovingView } from '@/shared/ui/motion/moving';
import { useReducedMotion } from '@/shared/ui/motion/useReducedMotion';
import { STYLES } from '@/shared/ui/theme/styles';

interface PulsingBadgeProps {
  style: StyleProp<ViewStyle>;
  pulse: ViewStyle;
}

/** A badge that draws attention to a card. It doesn't move for people who prefer less movement. */
export function PulsingBadge({ style, pulse, children }: PropsWithChildren<PulsingBadgeProps>) {
  const isStill = useReducedMotion();
  return (
    <MovingView aria-hidden importantForAccessibility="no-hide-descendants" style={[styles.badge, style, !isStill && pulse]}>
      {children}
    </MovingView>
  );
}

const styles = StyleSheet.create({ badge: { ...STYLES.center, position: 'absolute', borderRadius: 99, pointerEvents: 'none' } });
