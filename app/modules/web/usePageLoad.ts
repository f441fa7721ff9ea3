import { useEffect, useRef, useState } from 'react';

/** A page that hasn't come by then won't. */
const LIMIT = 30_000;

/** Anything but a web address could run as a part of the app. Without one the page is still to be named. */
const firstState = (link?: string) => (link === undefined || /^https?:/i.test(link) ? 'loading' : 'failed');

/** How a web view gets on with its first page. What that leads to afterwards changes only the address. */
export function usePageLoad(link: string | undefined, onOpened?: () => void) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>(firstState(link));
  const [progress, setProgress] = useState(0);
  const [address, setAddress] = useState('');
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
    restart: () => {
      setProgress(0);
      setState(firstState(link));
    },
    events: {
      onAddress: setAddress,
      onProgress: setProgress,
      onLoad: () => {
        isOpened.current = true;
        onOpened?.();
      },
      // It also ends a failure, which has no `onLoad` before it.
      onLoadEnd: () => {
        const outcome = isOpened.current ? 'shown' : 'failed';
        isOpened.current = false;
        setState((now) => (now === 'loading' ? outcome : now));
      },
    },
  };
}
