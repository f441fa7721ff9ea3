import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import './historySteps.web';
import type { WebViewProps } from './webView.types';

export type { WebViewHandle, WebViewProps } from './webView.types';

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
        {...(html === undefined ? { src: address } : { srcDoc: html, sandbox: 'allow-scripts allow-popups allow-forms' })}
        allow="autoplay; fullscreen; geolocation; clipboard-write"
        onLoad={finish}
        style={FRAME}
      />
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1 } });
const FRAME = { position: 'absolute', width: '100%', height: '100%', border: 0 } as const;
