import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { settings } from '@/platform/settings';
import { WebView, type WebViewHandle } from '@/platform/webView';
import { strings } from '@/shared/i18n/catalogue';
import type { BrowserParams } from '@/shared/routeParameters/pages';
import { showAlert } from '@/shared/ui/popups/alerts';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { useFirstMoment } from '@/shared/ui/overlay/FirstMoment';
import { ListState } from '@/shared/ui/lists/ListState';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import type { PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { shareToMessage } from '@/shared/ui/pictures/share';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useIsOffline, useReconnected } from '@/shared/ui/screen/useIsOffline';
import { BrowserOptionsSheet } from './BrowserOptionsSheet';
import { usePageLoad } from './usePageLoad';
import { usePageTitle } from '@/shared/ui/headers/usePageTitle';

interface WebViewScreenProps extends BrowserParams {
  ref?: Ref<Pick<WebViewHandle, 'reload' | 'clearCache'>>;
  close: () => void;
  /** Whether the page is shown as a sheet, which leaves room for the status bar by itself. */
  isSheet?: boolean;
  /** Called for every page that opens: the first page, and each page to which it leads. */
  onOpened?: () => void;
  /** Called when the person tries again after a failure. Without this function the same page is loaded again. */
  onRetry?: () => void;
  /** Shown below the page. */
  children?: ReactNode;
}

/** A web page with its header and the controls of a browser, which can be hidden. While `link` is undefined, it waits for the address. */
export function WebViewScreen({
  ref,
  link: given,
  name = '',
  hideRoute,
  closeIcon = 'close',
  onlyTitleDisplay,
  onlyTitle = '',
  isNormal,
  close,
  isSheet,
  onOpened,
  onRetry,
  children,
}: WebViewScreenProps) {
  const page = useRef<WebViewHandle>(null);
  const sheet = useRef<PopupModalHandle>(null);
  // The configuration names the server's own pages only by their path.
  const link = given?.replace(/^\//, `${settings.origin}/`);
  const { state, progress, address, pages, events, restart } = usePageLoad(link, onOpened);
  const firstMoment = useFirstMoment({ of: pages });

  const isOffline = useIsOffline();
  usePageTitle(onlyTitleDisplay ? onlyTitle : name);
  const retry = onRetry ?? restart;
  useReconnected(() => {
    if (state === 'failed') retry();
  });

  const reload = () => {
    if (state === 'failed') restart();
    else page.current?.reload();
  };
  useImperativeHandle(ref, () => ({ reload, clearCache: () => page.current?.clearCache() }));
  const share = () => void shareToMessage(name, link ?? '');

  return (
    <View style={STYLES.containerWhite}>
      <SafeArea edges={isSheet && Platform.OS === 'ios' ? [] : 'safeTop'} />
      <View style={styles.header}>
        <IconButton icon={closeIcon} label={strings('GoBack')} onPress={close} />
        <View style={styles.titles}>
          <Text weight="bold" numberOfLines={1} accessibilityRole="header" style={onlyTitleDisplay ? styles.onlyTitle : styles.title}>
            {onlyTitleDisplay ? onlyTitle : name}
          </Text>
          {!onlyTitleDisplay && !hideRoute && (
            <Text weight="semi" numberOfLines={1} style={styles.address}>
              {address}
            </Text>
          )}
        </View>
        {hideRoute ? (
          <View style={styles.noButton} />
        ) : (
          <IconButton icon="ellipsis-horizontal" label={strings('Moreoptions')} onPress={() => sheet.current?.open()} />
        )}
        {state === 'loading' && (
          <MovingView
            role="progressbar"
            aria-label={strings('loading')}
            aria-valuenow={Math.round(progress * 100)}
            style={[styles.progress, { width: `${progress * 100}%` }]}
          />
        )}
      </View>

      <View {...firstMoment} style={[STYLES.flx1, firstMoment && styles.closed]}>
        {state === 'failed' ? (
          <ListState state={isOffline ? 'offline' : 'failed'} onRetry={isOffline ? undefined : retry} />
        ) : (
          !!link && (
            <WebView
              ref={page}
              address={link}
              label={onlyTitle || name}
              isPrivate={!isNormal}
              {...events}
              onMissingApplication={() => showAlert(strings('missingApplication'))}
              style={styles.page}
            />
          )
        )}
        {state === 'loading' && <Spinner color={THEME.LINK} style={styles.waiting} />}
      </View>

      {children}
      {!hideRoute && (
        <SafeArea edges="safeBottom" style={styles.toolbar}>
          <IconButton icon="chevron-back" label={strings('GoBack')} onPress={() => page.current?.goBack()} style={STYLES.flx1} />
          <IconButton icon="chevron-forward" label={strings('next')} onPress={() => page.current?.goForward()} style={STYLES.flx1} />
          <IconButton icon="share-outline" label={strings('Share')} onPress={share} style={STYLES.flx1} />
          <IconButton icon="refresh" label={strings('Refresh')} onPress={reload} style={STYLES.flx1} />
        </SafeArea>
      )}
      {!hideRoute && <BrowserOptionsSheet ref={sheet} link={link ?? ''} onRefresh={reload} onShare={share} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...STYLES.rows, minHeight: 52, paddingHorizontal: 4, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  titles: { flex: 1, alignItems: 'center' },
  title: { fontSize: THEME.FONT_H6 },
  onlyTitle: { fontSize: THEME.FONT_H5 },
  address: { fontSize: THEME.FONT_S, color: THEME.SUB_TEXT },
  // An empty space that keeps the title in the middle.
  noButton: { width: 44 },
  // The progress line lies on the border.
  progress: { position: 'absolute', bottom: -1, left: 0, height: 2, backgroundColor: THEME.LINK, ...moving(200, 'width') },
  // On Android the app can crash if a web page is drawn fully opaque while its screen moves.
  page: { flex: 1, minHeight: 1, opacity: 0.99 },
  // A web page can't tell which touches were meant for it, so it gets none in its first moment.
  closed: { pointerEvents: 'box-only' },
  waiting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  toolbar: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: THEME.BORDER },
});
