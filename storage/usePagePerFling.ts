import { useEffect, useRef } from 'react';

/** In milliseconds: a fling has ended when the list hasn't moved for so long. Browsers don't report the end of a fling. */
const STILL = 200;

/** Handlers for a list that loads only one page for each fling, even if the fling reaches the end several times. */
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
      // The list reports its end only once. If that was during the fling, the next page is loaded now.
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
