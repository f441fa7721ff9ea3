import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import './historySteps.web';
import type { WebViewProps } from './webView.types';

export type { WebViewHandle, WebViewProps } from './webView.types';

/** What a document that is given may do: it has no origin, and so nothing of ours. */
const DOCUMENT = 'allow-scripts allow-popups allow-forms';

/**
 * What a site may do: all that a checkout takes, with its bank's page in a window of its own.
 * It can't put itself in the place of the app.
 */
const SITE = `${DOCUMENT} allow-same-origin allow-popups-to-escape-sandbox allow-downloads allow-modals allow-storage-access-by-user-activation`;

export function WebView({ ref, label, address, html, onAddress, onProgress, onLoad, onLoadEnd, onMessage, style }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  // Only steps that the frame made may be taken back.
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
        // Another site's page can only be opened anew.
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
      // The browser's own word about a lost connection can't be read either.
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
