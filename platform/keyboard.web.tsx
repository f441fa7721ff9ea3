import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

// What follows the keyboard's height has a form of its own for browsers: the animation library stays out of their pages.

export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;

/** The browser itself brings the focused field into sight. */
export const KeyboardScrollView = ({ bottomOffset: _offset, ...props }: ScrollViewProps & { bottomOffset?: number }) => <ScrollView {...props} />;

export const panWithKeyboard = (): (() => void) => () => {};
