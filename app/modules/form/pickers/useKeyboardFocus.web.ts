import { useEffect, useState } from 'react';

/**
 * Gives the focus back to the field that opened the page, once the page is closed;
 * Escape closes it where nothing is lost by that. True where a keyboard is at hand,
 * so that typing can begin at once.
 */
export function useKeyboardFocus(close?: () => void): boolean {
  const [opener] = useState(() => document.activeElement);
  useEffect(
    () => () => {
      // The form can take it again after it has been drawn.
      setTimeout(() => opener instanceof HTMLElement && opener.focus({ preventScroll: true }));
    },
    [opener],
  );
  useEffect(() => {
    if (!close) return undefined;
    // Escape also ends the choice of a Chinese letter.
    const press = ({ key, isComposing }: KeyboardEvent) => {
      if (key === 'Escape' && !isComposing) close();
    };
    // Text fields keep their keys to themselves.
    document.addEventListener('keydown', press, true);
    return () => document.removeEventListener('keydown', press, true);
  }, [close]);
  return window.matchMedia('(pointer: fine)').matches;
}
