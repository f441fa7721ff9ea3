import type { KeyboardEvent, RefObject, SyntheticEvent } from 'react';
import type { View } from 'react-native';
import { answerByKey } from '../screen/answerByKey.web';

let next: View | null = null;

/** Where the keyboard and a screen reader go on once the layer above the page is closed: at the first thing to press or fill there. */
export const focusNext = (view: View | null) => {
  next = view;
};

const FIELDS = 'input,textarea,[tabindex="0"]';

/**
 * Moves the keyboard and screen readers to the head of a page that has come into view: to the title of
 * its first part, or to the page's main heading where something to fill in stands before any title.
 */
export function focusPage(view: View | null): void {
  const page = view as unknown as HTMLElement | null;
  const title = page?.querySelector<HTMLElement>('h2');
  const field = page?.querySelector(FIELDS);
  const isFirst = title && !(field && field.compareDocumentPosition(title) & Node.DOCUMENT_POSITION_FOLLOWING);
  const head = isFirst ? title : (page?.querySelector<HTMLElement>('h1') ?? page);
  if (!head) return;
  head.tabIndex = -1;
  // A frame would make the heading look like a button.
  head.style.outline = 'none';
  head.focus({ preventScroll: true });
}

/** Moves the keyboard's focus into an opened layer, and back to where it was when the result is called. */
export function holdFocus(inside: RefObject<View | null>): () => void {
  const before = document.activeElement;
  const layer = inside.current as unknown as HTMLElement | null;
  if (!layer?.contains(before)) layer?.focus({ preventScroll: true });
  return () => {
    // The screens can take the focus only once they are drawn without the layer above them.
    setTimeout(() => {
      const now = document.activeElement;
      const isLost = now === document.body || layer?.contains(now);
      const wanted = (next as unknown as HTMLElement | null)?.querySelector<HTMLElement>(FIELDS) ?? before;
      next = null;
      if (isLost && wanted instanceof HTMLElement) wanted.focus({ preventScroll: true });
    });
  };
}

const stop = (event: SyntheticEvent) => event.stopPropagation();

/** A browser event passes from a layer to the component that opened it, which would take it for its own press. So the page doesn't hear of it either. */
export const ownEvents = {
  onClick: stop,
  onKeyDown: (event: KeyboardEvent) => {
    answerByKey(event.nativeEvent);
    stop(event);
  },
};
