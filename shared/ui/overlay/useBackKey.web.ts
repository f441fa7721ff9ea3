import { useEffect, useRef } from 'react';
import { leaveForgottenPage, wasOwnStep } from '@/platform/historySteps.web';

/** Everything that the back key can close now. The last entry is closed first. */
const open: { current: () => void; isPage?: boolean }[] = [];

window.addEventListener(
  'keydown',
  (event) => {
    const top = open.at(-1);
    // While somebody chooses a Chinese letter, Escape only ends that choice.
    if (!top || top.isPage || event.key !== 'Escape' || event.isComposing) return;
    event.stopPropagation();
    top.current();
  },
  true,
);

/**
 * On the first page, the browser's back button would leave the app even while a pop-up is open. So this
 * adds a second history entry for the same page as soon as something opens. An entry that was added
 * earlier, before the person had touched the page, would be skipped by browsers.
 */
function layFloor() {
  const { history, navigation } = window;
  if (!navigation || navigation.entries()[(navigation.currentEntry?.index ?? 0) - 1]?.sameDocument) return;
  const { state } = history as { state: object | null };
  history.replaceState({ ...state, isFloor: true }, '');
  history.pushState(state, '');
}

/** Set while a step back is being undone by a step forward: what to call after that. A page that closes can then itself go back from its own entry. */
let onReturn: (() => void) | null = null;
const stay = () => {};

// This listener is added before the navigation's own one. So the navigation isn't told of a step back that
// only closes a pop-up, and which is undone by a step forward.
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

/** While `active`, Escape and the browser's back button only call `onBack`, and do nothing to what lies below. With `isPage`, Escape does nothing. */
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
