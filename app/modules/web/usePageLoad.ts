import { useEffect, useRef, useState } from 'react';

/** A page that needs longer than this counts as failed. */
const LIMIT = 30_000;

/** Only web addresses may be loaded, since other addresses could run code as a part of the app. While there is no address yet, the page counts as loading. */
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
    /** The number of pages that have been opened. */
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
      // The web view also calls this function after a failure, but then without calling `onLoad` first.
      onLoadEnd: () => {
        const outcome = isOpened.current ? 'shown' : 'failed';
        isOpened.current = false;
        setState((now) => (now === 'loading' ? outcome : now));
      },
    },
  };
}
