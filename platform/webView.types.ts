import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  goBack(): void;
  goForward(): void;
  reload(): void;
  clearCache(): void;
}

interface CommonProps {
  ref?: Ref<WebViewHandle>;
  /** The page's name for screen readers, which would otherwise read out the address, and this may contain a token. */
  label?: string;
  /** Starts without the cookies and storage of earlier pages. Has no effect in a browser. */
  isPrivate?: boolean;
  /** Called with the page's current address. In a browser the address of another site's page stays unknown. */
  onAddress?: (address: string) => void;
  /** Called while the page loads, with the loaded part from 0 to 1. */
  onProgress?: (progress: number) => void;
  /** Called when a page has loaded, the first one or one to which it has led. */
  onLoad?: () => void;
  /** Called when loading has ended, whether it succeeded or failed. */
  onLoadEnd?: () => void;
  /** Called when the page leads to an app that isn't installed. Never called in a browser, which itself tells the person. */
  onMissingApplication?: () => void;
  /** Called with each text that the page sends: to `ReactNativeWebView` on phones, to its parent window in a browser. */
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows either the page at `address` or the document `html`, which is treated as if it came from `baseAddress`. */
export type WebViewProps = CommonProps &
  ({ address: string; html?: undefined; baseAddress?: undefined } | { html: string; baseAddress?: string; address?: undefined });
