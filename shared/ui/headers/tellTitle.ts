import { AccessibilityInfo } from 'react-native';

/** To screen readers, which otherwise begin with the page's back button. */
export const tellTitle = (title: string) => AccessibilityInfo.announceForAccessibility(title);
