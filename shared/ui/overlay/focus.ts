import type { RefObject } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

let next: View | null = null;

/** Where a screen reader goes on once the layer above the page is closed. */
export const focusNext = (view: View | null) => {
  next = view;
};

/** Moves screen readers to a page that has come into view. */
export const focusPage = (view: View | null): void => {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
};

/** On phones the modal mark of the view is enough. */
export const holdFocus = (_inside: RefObject<View | null>) => () => {
  if (next) AccessibilityInfo.sendAccessibilityEvent(next, 'focus');
  next = null;
};

/** On phones a touch never passes through the tree of components. */
export const ownEvents = {};
