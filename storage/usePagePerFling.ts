import { useEffect, useRef } from 'react';

/** A fling has ended when the list has stood still for so long. Browsers tell of it in no other way. */
const STILL = 200;

/** Handlers for a list that asks for one page a fling, however often the fling reaches the end. */
export function usePagePerFling(loadPage: () => void) {
  const load = useRef(loadPage);
  useEffect(() => {
    load.current = loadPage;
  });
  const fling = useRef({ isAsked: false, isMissed: false, timer: undefined as ReturnType<typeof setTimeout> | undefined });

  function onScroll() {
    clearTimeout(fling.current.timer);
    fling.current.timer = setTimeout(() => {
      fling.current.isAsked = false;
      // Lists tell only once that their end is reached.
      if (fling.current.isMissed) onEndReached();
    }, STILL);
  }

  function onEndReached() {
    fling.current.isMissed = fling.current.isAsked;
    if (!fling.current.isAsked) load.current();
    fling.current.isAsked = true;
    onScroll();
  }

  return { onEndReached, onScroll };
}
