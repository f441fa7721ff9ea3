/*
 * Ties the look of views to a page's scroll offset. The handler writes the offset to the shared
 * value `y`, and `followAt` turns it into opacity, shift and scale for a `FollowingView`.
 */
import type { ViewProps } from 'react-native';
import Animated, { useAnimatedScrollHandler, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { type Follow, followAt } from './follow';

/** A page that moves other views while it is scrolled, without drawing them again. Give it `onScroll` from `useScrolling`. */
export const ScrollingPage = Animated.ScrollView;

export function useScrolling() {
  const y = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => y.set(contentOffset.y));
  return { y, onScroll };
}

export type Scrolling = ReturnType<typeof useScrolling>;

interface FollowingViewProps extends ViewProps {
  scrolling: Scrolling;
  follow: Follow;
}

export function FollowingView({ scrolling: { y }, follow, style, ...rest }: FollowingViewProps) {
  const place = useAnimatedStyle(() => {
    const { opacity, translateY, scale } = followAt(y.get(), follow);
    // Shifting before scaling keeps the distance unscaled: with scale 0.5, a `translateY` of 20
    // still moves the view by 20, not 10.
    return { opacity, transform: [{ translateY }, { scale }] };
  });
  return <Animated.View {...rest} style={[style, place]} />;
}
