/*
 * Plays one film in a web view that loads the site's embedded player. The route's parameters give
 * the film and the title, and the address built from them goes both to usePageLoad and to the
 * WebView. The page's events feed the loading state, which chooses between film, spinner and
 * failure message. After a failure, loading restarts on a press or when the connection returns.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { usePageLoad } from '@/app/modules/web';
import { settings } from '@/platform/settings';
import { WebView } from '@/platform/webView';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { ListState } from '@/shared/ui/lists/ListState';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { THEME } from '@/shared/ui/theme/theme';
import { useIsOffline, useReconnected } from '@/shared/ui/screen/useIsOffline';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { getYoutubeId } from '@/shared/utilities/texts';

/** The route "YOUTUBE_VIDEO": plays a film of the video site at once. */
export function YoutubeVideoContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'YOUTUBE_VIDEO'>>();
  const { goBack } = useNavigation<Navigation>();
  const paddingHorizontal = usePagePadding();
  // The route may be opened without data; the empty object then lets the page render with the
  // translated 'Video' as its title.
  const { youtubeId, name } = params?.data ?? {};
  const title = name || strings('Video');
  // Encoding keeps characters such as `/` or `?` inside the path segment. Without the `??`, a
  // missing id would be encoded as the word 'undefined' or 'null'.
  const film = encodeURIComponent(getYoutubeId(youtubeId) ?? '');
  const address = `${settings.filmSite}/embed/${film}?autoplay=1&playsinline=1`;
  const { state, events, restart } = usePageLoad(address);
  const isOffline = useIsOffline();
  // The test for 'failed' keeps a returning connection from restarting a film that is already
  // loading or playing.
  useReconnected(() => {
    if (state === 'failed') restart();
  });
  // While offline no retry is offered, since useReconnected restarts the load by itself. The
  // spinner lies over the WebView instead of replacing it, because the WebView must be mounted to
  // load the page and report its events.
  return (
    <View style={STYLES.containerWhite}>
      <ArrowBackHeader title={title} goBack={goBack} />
      {state === 'failed' ? (
        <ListState state={isOffline ? 'offline' : 'failed'} onRetry={isOffline ? undefined : restart} />
      ) : (
        <SafeArea edges="safeBottom" style={[styles.stage, { paddingHorizontal }]}>
          <WebView address={address} label={title} {...events} style={styles.film} />
          {state === 'loading' && <Spinner size="large" color={THEME.WHITE} style={styles.waiting} />}
        </SafeArea>
      )}
    </View>
  );
}

/**
 * `pointerEvents: 'none'` lets presses go through the spinner, which covers the whole film, to the
 * page below.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, backgroundColor: 'black' },
  // On Android the app can crash if a web page is drawn fully opaque while its screen moves.
  film: { flex: 1, opacity: 0.99, backgroundColor: 'black' },
  waiting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
