import { useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View, type ViewProps } from 'react-native';
import { type Follow, followAt } from './follow';

// Changes the styles directly, so that the first screen doesn't need the animation library.
export const ScrollingPage = ScrollView;

function createScrolling() {
  const views = new Set<(y: number) => void>();
  const scrolling = {
    y: 0,
    views,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      // A page that is covered by another has no height and reports that it is at its top. This must be ignored,
      // because the browser later restores the page's position without reporting it.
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
