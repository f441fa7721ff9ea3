import { type PropsWithChildren, useEffect } from 'react';
import type { ActivityRootProps } from './activity.types';

const SIGNS = ['pointerdown', 'keydown', 'wheel'] as const;

/** Shorter than a browser remembers that somebody has touched a page. */
const GLANCE = 2_000;

/** Tells whenever somebody touches or types anything in the page, and in the pages that are embedded there. */
export function ActivityRoot({ onActivity, children }: PropsWithChildren<ActivityRootProps>) {
  useEffect(() => {
    const away = new AbortController();
    const options = { capture: true, passive: true, signal: away.signal };
    for (const sign of SIGNS) window.addEventListener(sign, onActivity, options);

    // An embedded page keeps its events to itself, and the browser only tells that there was one.
    let watch: ReturnType<typeof setInterval> | undefined;
    const glance = () => {
      if (navigator.userActivation?.isActive) onActivity();
    };
    const leave = () => clearInterval(watch);
    const enter = () => {
      leave();
      watch = setInterval(glance, GLANCE);
    };
    // Those of the window itself: captured, they would come from every button too.
    window.addEventListener('blur', enter, { signal: away.signal });
    window.addEventListener('focus', leave, { signal: away.signal });
    return () => {
      away.abort();
      leave();
    };
  }, [onActivity]);
  return children;
}
