import { useEffect, useState } from 'react';

/** False when something has just become visible, and true a moment later. An opening movement starts from the styles for false. */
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
