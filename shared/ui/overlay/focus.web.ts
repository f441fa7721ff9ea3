import type { RefObject, SyntheticEvent } from 'react';
import type { View } from 'react-native';

/** Moves the keyboard's focus into an opened layer, and back to where it was when the result is called. */
export function holdFocus(inside: RefObject<View | null>): () => void {
  const before = document.activeElement;
  const layer = inside.current as unknown as HTMLElement | null;
  if (!layer?.contains(before)) layer?.focus({ preventScroll: true });
  return () => {
    // The screens take focus again only after they have been drawn uncovered.
    setTimeout(() => {
      const now = document.activeElement;
      const isLost = now === document.body || layer?.contains(now);
      if (isLost && before instanceof HTMLElement) before.focus({ preventScroll: true });
    });
  };
}

const stop = (event: SyntheticEvent) => event.stopPropagation();

/** A browser event passes from a layer to the component that opened it, which would take it for its own press. */
export const ownEvents = { onClick: stop, onKeyDown: stop };
