import { type ReactNode, useEffect } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;

/** A phone's browser doesn't tell the height, but leaves the page less room. */
export function useKeyboardHeight(initial = 0): SharedValue<number> {
  const height = useSharedValue(initial);
  useEffect(() => {
    const viewport = window.visualViewport;
    const follow = () => height.set(Math.max(0, window.innerHeight - (viewport?.height ?? 0) * (viewport?.scale ?? 1)));
    viewport?.addEventListener('resize', follow);
    return () => viewport?.removeEventListener('resize', follow);
  }, [height]);
  return height;
}

/** The browser itself brings the focused field into sight. */
export const KeyboardScrollView = ({ bottomOffset: _offset, ...props }: ScrollViewProps & { bottomOffset?: number }) => <ScrollView {...props} />;

export const panWithKeyboard = (): (() => void) => () => {};

export function dismissKeyboard(): void {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
}
