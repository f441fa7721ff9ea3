import type { KeyboardEvent, RefObject, SyntheticEvent } from 'react';
import type { View } from 'react-native';
import { answerByKey } from '../screen/answerByKey.web';

let next: View | null = null;

/** Sets where the keyboard and screen readers continue when the layer above the page is closed: at the first field or button of this view. */
export const focusNext = (view: View | null) => {
  next = view;
};

const FIELDS = 'input,textarea,[tabindex="0"]';

/**
 * Moves the focus of the keyboard and of screen readers to the beginning of a page that has just become
 * visible: to its first subheading or, if a field comes before that, to the page's main heading.
 */
export function focusPage(view: View | null): void {
  const page = view as unknown as HTMLElement | null;
  const title = page?.querySelector<HTMLElement>('h2');
  const field = page?.querySelector(FIELDS);
  const isFirst = title && !(field && field.compareDocumentPosition(title) & Node.DOCUMENT_POSITION_FOLLOWING);
  const head = isFirst ? title : (page?.querySelector<HTMLElement>('h1') ?? page);
  if (!head) return;
  head.tabIndex = -1;
  // The rules of the page would take it for a button.
  head.dataset.pageStart = '';
  // With an outline, the heading would look like a button.
  head.style.outline = 'none';
  head.focus({ preventScroll: true });
}

/** Moves the keyboard's focus into a layer that was opened. The returned function moves the focus back. */
export function holdFocus(inside: RefObject<View | null>): () => void {
  const before = document.activeElement;
  const layer = inside.current as unknown as HTMLElement | null;
  if (!layer?.contains(before)) layer?.focus({ preventScroll: true });
  return () => {
    // The screens can get the focus only after they were drawn without the layer.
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

/** Stops events inside a layer. Otherwise React passes them on to the component that contains the layer, which would react to them too. */
export const ownEvents = {
  onClick: stop,
  onKeyDown: (event: KeyboardEvent) => {
    answerByKey(event.nativeEvent);
    stop(event);
  },
};
