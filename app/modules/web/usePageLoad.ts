import { useEffect, useRef, useState } from 'react';

/** A page that hasn't come by then won't. */
const LIMIT = 30_000;

/** Anything but a web address could run as a part of the app. Without one the page is still to be named. */
const firstState = (link?: string) => (link === undefined || /^https?:/i.test(link) ? 'loading' : 'failed');

/** The state of a web view's first page: loading, shown or failed. Later pages change only the address. */
export function usePageLoad(link: string | undefined, onOpened?: () => void) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>(firstState(link));
  const [progress, setProgress] = useState(0);
  const [address, setAddress] = useState('');
  const [pages, setPages] = useState(0);
  const isOpened = useRef(false);

  const isOnItsWay = Boolean(link) && state === 'loading';
  useEffect(() => {
    if (!isOnItsWay) return undefined;
    const timer = setTimeout(() => setState('failed'), LIMIT);
    return () => clearTimeout(timer);
  }, [isOnItsWay]);

  return {
    state,
    progress,
    address,
    /** How many pages have come. */
    pages,
    restart: () => {
      setProgress(0);
      setState(firstState(link));
    },
    events: {
      onAddress: setAddress,
      onProgress: setProgress,
      onLoad: () => {
        isOpened.current = true;
        setPages((count) => count + 1);
        onOpened?.();
      },
      // Called after failures too, then without `onLoad` before.
      onLoadEnd: () => {
        const outcome = isOpened.current ? 'shown' : 'failed';
        isOpened.current = false;
        setState((now) => (now === 'loading' ? outcome : now));
      },
    },
  };
}
