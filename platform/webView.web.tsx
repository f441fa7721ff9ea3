import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import './historySteps.web';
import type { WebViewProps } from './webView.types';

export type { WebViewHandle, WebViewProps } from './webView.types';

/** What an `html` document may do. It has no origin, so it can't reach anything of the app. */
const DOCUMENT = 'allow-scripts allow-popups allow-forms';

/**
 * What a page at an address may do: all that a checkout needs, which may open a bank's page in a
 * new window. The page can't replace the app in its own window.
 */
const SITE = `${DOCUMENT} allow-same-origin allow-popups-to-escape-sandbox allow-downloads allow-modals allow-storage-access-by-user-activation`;

export function WebView({ ref, label, address, html, onAddress, onProgress, onLoad, onLoadEnd, onMessage, style }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  // The frame shares the window's history, so only the steps that the frame itself has made may be undone.
  const steps = useRef({ position: -1, length: 0, step: 1 });

  const move = (step: 1 | -1) => {
    const { position, length } = steps.current;
    if (position + step < 0 || position + step >= length) return;
    steps.current.step = step;
    if (step === 1) history.forward();
    else history.back();
  };
  useImperativeHandle(ref, () => ({
    goBack: () => move(-1),
    goForward: () => move(1),
    reload() {
      steps.current.step = 0;
      try {
        frame.current?.contentWindow?.location.reload();
      } catch {
        // The page of another site can't be reloaded, only opened again.
        frame.current?.setAttribute('src', address ?? '');
      }
    },
    clearCache: () => {},
  }));

  useEffect(() => {
    const listen = ({ source, data }: MessageEvent<unknown>) => {
      if (source && source === frame.current?.contentWindow) onMessage?.(typeof data === 'string' ? data : JSON.stringify(data));
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [onMessage]);

  const finish = () => {
    const { position, length, step } = steps.current;
    steps.current = { position: position + step, length: step === 1 && position + 1 >= length ? position + 2 : length, step: 1 };
    let isRefused = false;
    try {
      const page = frame.current?.contentWindow;
      if (page && html === undefined) {
        onAddress?.(page.location.href);
        const [load] = page.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
        isRefused = (load?.responseStatus ?? 0) >= 400;
      }
    } catch {
      if (address) onAddress?.(address);
      // This may also be the browser's own page about a lost connection, which can't be read either.
      isRefused = !navigator.onLine;
    }
    onProgress?.(1);
    if (!isRefused) onLoad?.();
    onLoadEnd?.();
  };

  return (
    <View style={[styles.view, style]}>
      <iframe
        ref={frame}
        title={label}
        {...(html === undefined ? { src: address, sandbox: SITE } : { srcDoc: html, sandbox: DOCUMENT })}
        allow="autoplay; fullscreen; clipboard-write; geolocation 'none'"
        onLoad={finish}
        style={FRAME}
      />
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1 } });
const FRAME = { position: 'absolute', width: '100%', height: '100%', border: 0 } as const;
