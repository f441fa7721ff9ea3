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
  /** Names the page for those who can't see it; its address may carry a token. */
  label?: string;
  /** Begins without the cookies and storage of earlier pages. A browser cannot: there every page keeps its own. */
  isPrivate?: boolean;
  /** Where the page is now. A browser hides it when it is another site's. */
  onAddress?: (address: string) => void;
  /** From 0 to 1. */
  onProgress?: (progress: number) => void;
  /** A page has come, the first one or one that it led to. */
  onLoad?: () => void;
  /** After success and failure alike. */
  onLoadEnd?: () => void;
  /** The page wanted to hand over to an app that isn't there. A browser tells that by itself. */
  onMissingApplication?: () => void;
  /** Texts that the page sends: to `ReactNativeWebView` on phones, to its parent window in a browser. */
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows an address, or a document that is given; `baseAddress` is where that one pretends to come from. */
export type WebViewProps = CommonProps &
  ({ address: string; html?: undefined; baseAddress?: undefined } | { html: string; baseAddress?: string; address?: undefined });
