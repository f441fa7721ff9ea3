/*
 * Shows a page or an HTML document in the native web view and passes its events on as plain
 * values. Before a page loads, `mayLoad` decides whether the address stays in the view or goes to
 * another app.
 */
import { useImperativeHandle, useRef } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import { openAddress } from './links';
import { outsideAddress } from './outsideAddress';
import type { WebViewProps } from './webView.types';

export type { WebViewHandle, WebViewProps } from './webView.types';

export function WebView({
  ref,
  label,
  address,
  html,
  baseAddress,
  isPrivate = false,
  onAddress,
  onProgress,
  onLoad,
  onLoadEnd,
  onMissingApplication = () => {},
  onMessage,
  style,
}: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => view.current?.reload(),
    clearCache: () => view.current?.clearCache(true),
  }));

  /** Opens other apps here, because the package does so only for schemes that the app's manifest lists. */
  const mayLoad = (address: string) => {
    // `address` is where the page wants to go, not the prop of the same name. Any result of
    // `outsideAddress` stops the load at once, without waiting until the other app has opened.
    const outside = outsideAddress(address);
    if (outside) openAddress(outside).catch(onMissingApplication);
    return !outside;
  };

  // An empty `html` still counts as a document, because only undefined selects `address`. The
  // whitelist lets every address reach `mayLoad`; the package would handle addresses outside the
  // list itself.
  return (
    <NativeWebView
      ref={view}
      accessibilityLabel={label}
      source={html === undefined ? { uri: address ?? '' } : { html, baseUrl: baseAddress }}
      incognito={isPrivate}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => mayLoad(url)}
      // Otherwise every page on Android could read the position as soon as the app may.
      geolocationEnabled={false}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      showsVerticalScrollIndicator={false}
      onNavigationStateChange={({ url }) => onAddress?.(url)}
      onLoadProgress={({ nativeEvent }) => onProgress?.(nativeEvent.progress)}
      onLoad={onLoad}
      onLoadEnd={onLoadEnd}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      style={style}
    />
  );
}
