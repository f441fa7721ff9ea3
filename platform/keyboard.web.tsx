import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

// Has no `useKeyboardHeight`: components that need it have a file of their own for browsers, so that pages don't load the animation library.

export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;

/** The browser itself brings the focused field into sight. */
export const KeyboardScrollView = ({ bottomOffset: _offset, ...props }: ScrollViewProps & { bottomOffset?: number }) => <ScrollView {...props} />;

export const panWithKeyboard = (): (() => void) => () => {};
