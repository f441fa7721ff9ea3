import { useEffect, useRef } from 'react';
import { wasOwnStep } from '@/platform/historySteps.web';

/** What the back key closes next stands last. */
const open: { current: () => void; isPage?: boolean }[] = [];

window.addEventListener(
  'keydown',
  (event) => {
    const top = open.at(-1);
    if (!top || top.isPage || event.key !== 'Escape') return;
    event.stopPropagation();
    top.current();
  },
  true,
);

let returning = false;

// Added before the navigation's own listener, which therefore never hears of a
// step back that only closed a pop-up: that step is taken forward again.
window.addEventListener('popstate', (event) => {
  if (!returning && wasOwnStep()) return;
  const top = open.at(-1);
  if (!top && !returning) return;
  event.stopImmediatePropagation();
  if (returning) {
    returning = false;
    return;
  }
  returning = true;
  window.history.forward();
  top?.current();
});

/** While `active`, Escape and the browser's back button call `onBack` and nothing that lies beneath. Escape closes no page. */
export function useBackKey(active: boolean, onBack: () => void, isPage = false) {
  const handler = useRef(onBack);
  useEffect(() => {
    handler.current = onBack;
  });
  useEffect(() => {
    if (!active) return;
    const entry = { current: () => handler.current(), isPage };
    open.push(entry);
    return () => {
      open.splice(open.indexOf(entry), 1);
    };
  }, [active, isPage]);
}
