import { Platform } from 'react-native';

/** Hides the content of a view from the keyboard and from screen readers, while the view is covered or closed. */
export const outOfReach = (hidden: boolean) =>
  Platform.OS === 'web'
    ? { inert: hidden }
    : ({ accessibilityElementsHidden: hidden, importantForAccessibility: hidden ? 'no-hide-descendants' : 'auto' } as const);
