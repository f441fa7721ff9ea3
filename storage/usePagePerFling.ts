import { useRef } from 'react';

/** Browsers tell of no flings: there a scroll begins when the list has stood still for so long. */
const STILL = 200;

/** Handlers for a list that asks for one page a fling, however often the fling reaches the end. */
export function usePagePerFling(loadPage: () => void) {
  const fling = useRef({ isAsked: false, isMissed: false, lastScroll: 0 });

  function onEndReached() {
    fling.current.isMissed = fling.current.isAsked;
    if (fling.current.isAsked) return;
    fling.current.isAsked = true;
    loadPage();
  }

  function onMomentumScrollBegin() {
    fling.current.isAsked = false;
    // Lists tell only once that their end is reached.
    if (fling.current.isMissed) onEndReached();
  }

  function onScroll() {
    const time = Date.now();
    if (time - fling.current.lastScroll > STILL) onMomentumScrollBegin();
    fling.current.lastScroll = time;
  }

  return { onEndReached, onMomentumScrollBegin, onScroll };
}
