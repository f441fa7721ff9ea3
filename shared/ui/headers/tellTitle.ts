import { AccessibilityInfo } from 'react-native';

/** Lets screen readers say something that has just changed and doesn't have the focus. */
export const tell = (text: string) => AccessibilityInfo.announceForAccessibility(text);

/** Tells screen readers the title of a page, because they would begin with its back button. */
export const tellTitle = (title: string) => tell(title);
