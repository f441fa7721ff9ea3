import { useEffect, useState } from 'react';

/**
 * Returns the focus to the field that opened the page once the page is closed. If `close` is given, the Escape key closes the page. The result is
 * true on devices that usually have a keyboard, so that the person can type at once.
 */
export function useKeyboardFocus(close?: () => void): boolean {
  const [opener] = useState(() => document.activeElement);
  useEffect(
    () => () => {
      // The form can take the focus only after it has been drawn again.
      setTimeout(() => opener instanceof HTMLElement && opener.focus({ preventScroll: true }));
    },
    [opener],
  );
  useEffect(() => {
    if (!close) return undefined;
    // Escape also ends the choice of a Chinese character, which must not close the page.
    const press = ({ key, isComposing }: KeyboardEvent) => {
      if (key === 'Escape' && !isComposing) close();
    };
    // Listens before the text fields do, since they don't pass on their keys.
    document.addEventListener('keydown', press, true);
    return () => document.removeEventListener('keydown', press, true);
  }, [close]);
  return window.matchMedia('(pointer: fine)').matches;
}
