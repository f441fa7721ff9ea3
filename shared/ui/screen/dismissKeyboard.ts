import { Platform, type ScrollViewProps } from 'react-native';

/**
 * Dragging a list or form closes the keyboard. Not in a browser: a page also scrolls when a field
 * gets the focus, and the browser would then close the keyboard while somebody types.
 */
export const DISMISS_KEYBOARD: ScrollViewProps['keyboardDismissMode'] = Platform.OS === 'web' ? 'none' : 'on-drag';
