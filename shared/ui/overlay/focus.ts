import type { RefObject } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

let next: View | null = null;

/** Sets where a screen reader continues when the layer above the page is closed. */
export const focusNext = (view: View | null) => {
  next = view;
};

/** Moves screen readers to a page that has just become visible. */
export const focusPage = (view: View | null): void => {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
};

/** On phones, the layer's mark as modal keeps the focus inside. Only the place after closing it must be set. */
export const holdFocus = (_inside: RefObject<View | null>) => () => {
  if (next) AccessibilityInfo.sendAccessibilityEvent(next, 'focus');
  next = null;
};

/** Empty, because on phones a touch in a layer doesn't reach the component that contains the layer. */
export const ownEvents = {};
