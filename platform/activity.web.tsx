import { type PropsWithChildren, useEffect } from 'react';
import type { ActivityRootProps } from './activity.types';

const SIGNS = ['pointerdown', 'keydown', 'wheel'] as const;

/** In milliseconds: less than the time for which a browser remembers that somebody touched a page. */
const GLANCE = 2_000;

/** Calls `onActivity` whenever somebody touches or types something in the page, or in a page embedded there. */
export function ActivityRoot({ onActivity, children }: PropsWithChildren<ActivityRootProps>) {
  useEffect(() => {
    const away = new AbortController();
    const options = { capture: true, passive: true, signal: away.signal };
    for (const sign of SIGNS) window.addEventListener(sign, onActivity, options);

    // An embedded page keeps its events to itself: the browser only tells that somebody was active somewhere.
    let watch: ReturnType<typeof setInterval> | undefined;
    const glance = () => {
      if (navigator.userActivation?.isActive) onActivity();
    };
    const leave = () => clearInterval(watch);
    const enter = () => {
      leave();
      watch = setInterval(glance, GLANCE);
    };
    // Not captured: otherwise the focus events of every button would arrive here too.
    window.addEventListener('blur', enter, { signal: away.signal });
    window.addEventListener('focus', leave, { signal: away.signal });
    return () => {
      away.abort();
      leave();
    };
  }, [onActivity]);
  return children;
}
