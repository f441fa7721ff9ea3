/*
 * Chooses between the pager and a notice, and turns the state of the app into the two signals that
 * the pager needs. Losing isPlayable ends a visit, so the film rewinds; losing isSeen only pauses
 * it.
 */
import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { readAppState, subscribeAppState } from '@/platform/appState';
import { strings } from '@/shared/i18n/catalogue';
import { ListState } from '@/shared/ui/lists/ListState';
import { useScreensCovered } from '@/shared/ui/overlay/openOverlays';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { THEME } from '@/shared/ui/theme/theme';
import type { VideoFeed } from './useFetchVideo';
import { VideoPager } from './VideoPager';

/** Films that fill the screen one after the other. The film in view plays while somebody can see it. */
export function VideoScreen({ feed, isActive }: { feed: VideoFeed; isActive: boolean }) {
  // The hook stands before isActive so that it runs on each render; the other way round, && would
  // skip it for a hidden tab and break React's order of hooks.
  const isPlayable = useIsFocused() && isActive;
  const isInUse = useSyncExternalStore(subscribeAppState, readAppState) === 'active';
  const isCovered = useScreensCovered();

  // Films win over the feed's state, so known ones still show while offline. This return must stay
  // below all hooks.
  if (feed.data.length) return <VideoPager feed={feed} isPlayable={isPlayable} isSeen={isInUse && !isCovered} />;
  return (
    <View style={styles.scene}>
      {feed.state === 'loading' ? (
        <View role="progressbar" aria-label={strings('loading')} aria-busy>
          <Spinner size="large" color={THEME.WHITE} />
        </View>
      ) : (
        <View style={styles.notice}>
          <ListState state={feed.state} onRetry={feed.onRetry} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { ...STYLES.center, flex: 1, padding: 24, backgroundColor: 'black' },
  notice: { ...STYLES.sectionBox, width: '100%', maxWidth: 420, height: 360 },
});
