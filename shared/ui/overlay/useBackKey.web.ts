import { useEffect, useRef } from 'react';
import { leaveForgottenPage, wasOwnStep } from '@/platform/historySteps.web';

/** What the back key closes next stands last. */
const open: { current: () => void; isPage?: boolean }[] = [];

window.addEventListener(
  'keydown',
  (event) => {
    const top = open.at(-1);
    // Escape also ends the choice of a Chinese letter.
    if (!top || top.isPage || event.key !== 'Escape' || event.isComposing) return;
    event.stopPropagation();
    top.current();
  },
  true,
);

/**
 * A step back from the first page would leave the app, whatever is open there. So the
 * page gets a second place in the history, as soon as something opens: earlier, without a touch
 * of the person, browsers pass over it.
 */
function layFloor() {
  const { history, navigation } = window;
  if (!navigation || navigation.entries()[(navigation.currentEntry?.index ?? 0) - 1]?.sameDocument) return;
  const { state } = history as { state: object | null };
  history.replaceState({ ...state, isFloor: true }, '');
  history.pushState(state, '');
}

/** While a step is taken forward again: what follows then. A page that closes steps back from its own place. */
let onReturn: (() => void) | null = null;
const stay = () => {};

// Added before the navigation's own listener, which therefore never hears of a
// step back that only closed a pop-up: that step is taken forward again.
window.addEventListener('popstate', (event) => {
  if (!onReturn && wasOwnStep()) return;
  if (!onReturn && leaveForgottenPage()) {
    onReturn = stay;
    return event.stopImmediatePropagation();
  }
  const top = open.at(-1);
  const isFloor = !!(event.state as { isFloor?: boolean } | null)?.isFloor;
  if (!top && !onReturn && !isFloor) return;
  event.stopImmediatePropagation();
  if (onReturn) {
    const follow = onReturn;
    onReturn = null;
    return follow();
  }
  if (!top) return window.history.back();
  onReturn = top.current;
  window.history.forward();
});

/** While `active`, Escape and the browser's back button call `onBack` and nothing that lies beneath. Escape leaves a page as it is. */
export function useBackKey(active: boolean, onBack: () => void, isPage = false) {
  const handler = useRef(onBack);
  useEffect(() => {
    handler.current = onBack;
  });
  useEffect(() => {
    if (!active) return;
    const entry = { current: () => handler.current(), isPage };
    layFloor();
    open.push(entry);
    return () => {
      open.splice(open.indexOf(entry), 1);
    };
  }, [active, isPage]);
}
