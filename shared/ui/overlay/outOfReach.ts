import { Platform } from 'react-native';

/** Takes what a view holds away from the keyboard and from screen readers, while it is covered or folded away. */
export const outOfReach = (hidden: boolean) =>
  Platform.OS === 'web'
    ? { inert: hidden }
    : ({ accessibilityElementsHidden: hidden, importantForAccessibility: hidden ? 'no-hide-descendants' : 'auto' } as const);
