import { useEffect, useState } from 'react';

/** False for the first moment of being visible, so that an opening movement has a beginning to start from. */
export function useEntered(visible = true): boolean {
  const [entered, setEntered] = useState(false);
  useEffect(() => {
    if (!visible) return;
    const frame = setTimeout(() => setEntered(true), 16);
    return () => {
      clearTimeout(frame);
      setEntered(false);
    };
  }, [visible]);
  return visible && entered;
}
