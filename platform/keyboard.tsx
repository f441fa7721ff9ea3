import { type ComponentProps, type ReactNode, useMemo } from 'react';
import {
  AndroidSoftInputModes,
  KeyboardAwareScrollView,
  KeyboardController,
  KeyboardProvider as Provider,
  useKeyboardHandler,
} from 'react-native-keyboard-controller';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

/** Must be an ancestor of all components that use this module's hooks and views. */
export const KeyboardProvider = ({ children }: { children: ReactNode }) => <Provider statusBarTranslucent>{children}</Provider>;

/** The keyboard's height in every frame, also while the person drags the keyboard. */
export function useKeyboardHeight(initial = 0): SharedValue<number> {
  const height = useSharedValue(initial);
  const handler = useMemo(() => {
    const follow = (event: { height: number }) => {
      'worklet';
      height.set(event.height);
    };
    return { onMove: follow, onInteractive: follow, onEnd: follow };
  }, [height]);
  useKeyboardHandler(handler, [handler]);
  return height;
}

/** Scrolls the focused field into sight; `bottomOffset` is the room between it and the keyboard. */
export const KeyboardScrollView = (props: ComponentProps<typeof KeyboardAwareScrollView>) => <KeyboardAwareScrollView {...props} />;

/** Makes Android's keyboard move the window up instead of making the window smaller. The returned function undoes this. */
export function panWithKeyboard(): () => void {
  KeyboardController.setInputMode(AndroidSoftInputModes.SOFT_INPUT_ADJUST_PAN);
  return () => KeyboardController.setDefaultMode();
}
