import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { WebViewHandle } from '@/platform/webView';
import { useEdition } from '@/services/edition/current';
import { useAuthStore } from '@/services/session/store';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { Browser } from './Browser';

/** The route "WEB_DISPLAY": a page over the present screen, such as the terms. */
export function WebDisplayContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'WEB_DISPLAY'>>();
  const { goBack } = useNavigation<Navigation>();
  const page = useRef<Pick<WebViewHandle, 'reload' | 'clearCache'>>(null);
  const [isOpened, setOpened] = useState(false);
  const config = useAuthStore((state) => state.config);
  const isGlobal = useEdition() === 'global';

  // The operator can ask for the newest form of a page that changes often.
  useEffect(() => {
    if (!isGlobal || !isOpened || !config?.is_reload_webview) return;
    page.current?.clearCache();
    page.current?.reload();
  }, [isGlobal, isOpened, config]);

  return <Browser {...params} ref={page} isNormal={false} isSheet close={goBack} onOpened={() => setOpened(true)} />;
}
