/*
 * Measures the full height of the children and multiplies it by an animated progress between 0 and
 * 1, which gives the height of the clipping window around them.
 */
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { outOfReach } from './overlay/outOfReach';

interface AnimatedCollapsibleProps {
  expanded: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A section that opens and closes by its height; its content keeps its state while it is closed. */
export function AnimatedCollapsible({ expanded, style, children }: PropsWithChildren<AnimatedCollapsibleProps>) {
  // Stays 0 until the first layout reports the content's height, so nothing shows before then.
  const height = useSharedValue(0);
  const progress = useDerivedValue(() => withTiming(expanded ? 1 : 0, { duration: 250 }), [expanded]);
  // With content 200 high and progress 0.5 the window is 100 high. Content that grows while open
  // resizes it at once.
  const opening = useAnimatedStyle(() => ({ height: height.value * progress.value }));
  return (
    <Animated.View style={[styles.window, opening]} pointerEvents={expanded ? 'auto' : 'none'} {...outOfReach(!expanded)}>
      <Animated.View style={[styles.content, style]} onLayout={({ nativeEvent }) => (height.value = nativeEvent.layout.height)}>
        {children}
      </Animated.View>
    </Animated.View>
  );
}

/**
 * Absolute position keeps the content's measured height independent of the window's, even when
 * that is 0.
 */
const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
});
