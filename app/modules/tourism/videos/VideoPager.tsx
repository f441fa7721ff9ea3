import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ListLoadingFooter } from '@/shared/ui/lists/ListLoadingFooter';
import { useReducedMotion } from '@/shared/ui/motion/useReducedMotion';
import { Drawn } from '@/shared/ui/screen/Drawn';
import { outOfReach } from '@/shared/ui/overlay/outOfReach';
import { RefreshControl } from '@/shared/ui/lists/RefreshControl';
import { THEME } from '@/shared/ui/theme/theme';
import { DISCOVER_TAB_BAR_HEIGHT } from '../DiscoverTabBar';
import { useFoot } from '../useFoot';
import { DiscoverVideoCard } from './DiscoverVideoCard';
import type { VideoFeed } from './useFetchVideo';
import { isSoundWanted, rememberSound } from './sound';
import { useSteps } from './useSteps';

interface VideoPagerProps {
  feed: VideoFeed;
  /** Whether the film in view plays. It then starts from its beginning. */
  isPlayable: boolean;
  /** Whether somebody can see the films. While nobody can, the film pauses at its present position. */
  isSeen: boolean;
}

/**
 * Shows one film on each page. Only the films before and after the one in view are loaded too, so that the next film starts at once; all other pages
 * are empty. This isn't a list component, since browsers only stop exactly at a page in a plain scroll view.
 */
export function VideoPager({ feed: { data, refetch, isRefetching, fetchNextPage, isFetchingNextPage }, isPlayable, isSeen }: VideoPagerProps) {
  const pager = useRef<ScrollView>(null);
  const window = useWindowDimensions();
  const [height, setHeight] = useState(window.height);
  const [current, setCurrent] = useState(0);
  const [isMuted, setMuted] = useState(() => !isSoundWanted());
  const foot = useFoot();
  const isStill = useReducedMotion();

  const choose = (isQuiet: boolean) => {
    setMuted(isQuiet);
    rememberSound(!isQuiet);
  };

  // When the pager was turned, resized or hidden, it has lost its scroll position.
  const place = useRef(0);
  useEffect(() => {
    pager.current?.scrollTo({ y: place.current * height, animated: false });
  }, [height, isPlayable]);

  const show = (index: number) => {
    if (index === place.current || index < 0 || index >= data.length) return;
    place.current = index;
    setCurrent(index);
    if (index >= data.length - 2) fetchNextPage?.();
  };
  useSteps(pager, isPlayable && isSeen, (by) => {
    const next = Math.min(Math.max(place.current + by, 0), data.length - 1);
    pager.current?.scrollTo({ y: next * height, animated: !isStill });
  });

  return (
    <View style={styles.scene}>
      <ScrollView
        ref={pager}
        pagingEnabled
        bounces
        showsVerticalScrollIndicator={false}
        contentInsetAdjustmentBehavior="never"
        scrollEventThrottle={16}
        onLayout={({ nativeEvent: { layout } }) => layout.height && setHeight(layout.height)}
        onScroll={({ nativeEvent: { contentOffset } }) => isPlayable && show(Math.round(contentOffset.y / height))}
        refreshControl={
          <RefreshControl
            tintColor={THEME.WHITE}
            colors={[THEME.WHITE]}
            progressBackgroundColor={THEME.TEXT}
            progressViewOffset={DISCOVER_TAB_BAR_HEIGHT}
            refreshing={isRefetching}
            onRefresh={refetch}
          />
        }
      >
        {data.map((item, index) => (
          <View key={item.key} {...outOfReach(index !== current)} style={[styles.page, { height }]}>
            {Math.abs(index - current) <= 1 && (
              <Drawn of={item}>
                <DiscoverVideoCard
                  item={item}
                  isPlaying={isPlayable && index === current}
                  isSeen={isSeen}
                  isMuted={isMuted}
                  onMute={choose}
                  onSilenced={() => setMuted(true)}
                  foot={foot}
                />
              </Drawn>
            )}
          </View>
        ))}
      </ScrollView>
      {isFetchingNextPage && current === data.length - 1 && (
        <View style={[styles.more, { bottom: foot }]}>
          <ListLoadingFooter loadingMore height={60} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // However strong the swipe is, the browser stops at the next page.
  page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as object,
  scene: { flex: 1, backgroundColor: 'black' },
  more: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
});
