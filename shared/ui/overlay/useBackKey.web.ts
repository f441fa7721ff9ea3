import { useEffect, useRef } from 'react';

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

// When a screen closes, the navigation takes a step back as well, though nobody pressed a key.
// A busy page hears of that step late, and never of one that leads nowhere.
const LONGEST_STEP = 1_000;
const ownSteps = new Set<ReturnType<typeof setTimeout>>();
const go = window.history.go.bind(window.history);
window.history.go = (delta) => {
  const step = setTimeout(() => ownSteps.delete(step), LONGEST_STEP);
  ownSteps.add(step);
  go(delta);
};

let returning = false;

// Added before the navigation's own listener, which therefore never hears of a
// step back that only closed a pop-up: that step is taken forward again.
window.addEventListener('popstate', (event) => {
  const [ownStep] = ownSteps;
  if (ownStep && !returning) return void ownSteps.delete(ownStep);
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
