import { useEffect, useRef, useState } from 'react';
import type { WebViewHandle } from '@/platform/webView';
import { useEdition } from '@/shared/edition';
import { useAuthStore } from '@/services/session/store';
import type { BrowserParams } from '@/shared/routeParameters/pages';
import { WebViewScreen } from './WebViewScreen';

/** A web page in a sheet. The page leaves no data on the device. */
export function WebDisplayScreen(page: Omit<BrowserParams, 'isNormal'> & { close: () => void }) {
  const webView = useRef<Pick<WebViewHandle, 'reload' | 'clearCache'>>(null);
  const [isOpened, setOpened] = useState(false);
  const config = useAuthStore((state) => state.config);
  const isGlobal = useEdition() === 'global';

  // The operator can demand that a page which changes often is always loaded anew.
  useEffect(() => {
    if (!isGlobal || !isOpened || !config?.is_reload_webview) return;
    webView.current?.clearCache();
    webView.current?.reload();
  }, [isGlobal, isOpened, config]);

  return <WebViewScreen {...page} ref={webView} isNormal={false} isSheet onOpened={() => setOpened(true)} />;
}
