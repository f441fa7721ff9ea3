import { Platform, type ScrollViewProps } from 'react-native';

/**
 * Dragging a list or form puts the keyboard away. A browser can't tell a drag from the
 * scrolling that brings a field into sight, and would take the keyboard from somebody who types.
 */
export const DISMISS_KEYBOARD: ScrollViewProps['keyboardDismissMode'] = Platform.OS === 'web' ? 'none' : 'on-drag';
