import { AccessibilityInfo } from 'react-native';

/** Tells screen readers the title of a page, because they would begin with its back button. */
export const tellTitle = (title: string) => AccessibilityInfo.announceForAccessibility(title);
