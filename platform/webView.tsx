import { useImperativeHandle, useRef } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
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

  return (
    <NativeWebView
      ref={view}
      accessibilityLabel={label}
      source={html === undefined ? { uri: address ?? '' } : { html, baseUrl: baseAddress }}
      incognito={isPrivate}
      // Otherwise Android tells every page where the person is once the application may know.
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
