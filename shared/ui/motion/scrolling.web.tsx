import { useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View, type ViewProps } from 'react-native';
import { type Follow, followAt } from './follow';

// The animation library stays out of the first screen: a few styles are quickly written.
export const ScrollingPage = ScrollView;

function createScrolling() {
  const views = new Set<(y: number) => void>();
  const scrolling = {
    y: 0,
    views,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      // A page that another one covers has no height, and seems to lie at its top. The browser brings it back where it was without a word.
      if (nativeEvent.layoutMeasurement.height === 0) return;
      scrolling.y = nativeEvent.contentOffset.y;
      views.forEach((move) => move(scrolling.y));
    },
  };
  return scrolling;
}

export type Scrolling = ReturnType<typeof createScrolling>;

export const useScrolling = (): Scrolling => useState(createScrolling)[0];

interface FollowingViewProps extends ViewProps {
  scrolling: Scrolling;
  follow: Follow;
}

export function FollowingView({ scrolling, follow, ...rest }: FollowingViewProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const { style } = view.current as unknown as HTMLElement;
    const move = (y: number) => {
      const { opacity, translateY, scale } = followAt(y, follow);
      style.opacity = `${opacity}`;
      style.transform = `translateY(${translateY}px) scale(${scale})`;
    };
    move(scrolling.y);
    scrolling.views.add(move);
    return () => void scrolling.views.delete(move);
  }, [scrolling, follow]);
  return <View ref={view} {...rest} />;
}
