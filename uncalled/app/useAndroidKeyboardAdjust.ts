import { useFocusEffect } from '@react-navigation/native';
import { panWithKeyboard } from '@/platform/keyboard';

/** For a page that doesn't scroll to its focused field: while the page is in front, Android's keyboard moves the whole page up. */
export const useAndroidKeyboardAdjust = (): void => useFocusEffect(panWithKeyboard);
