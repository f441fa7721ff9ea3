import { useEffect, useState } from 'react';

/**
 * Gives the focus back to the field that opened the page, once the page is closed.
 * True where a keyboard is at hand, so that typing can begin at once.
 */
export function useKeyboardFocus(): boolean {
  const [opener] = useState(() => document.activeElement);
  useEffect(
    () => () => {
      // The form can take it again after it has been drawn.
      setTimeout(() => opener instanceof HTMLElement && opener.focus({ preventScroll: true }));
    },
    [opener],
  );
  return window.matchMedia('(pointer: fine)').matches;
}
