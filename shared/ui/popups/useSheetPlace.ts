import type { ViewStyle } from 'react-native';
import { usePagePadding } from '../screen/usePagePadding';

/** The style that puts a pop-up with choices at the bottom of the screen on phones, and in the middle of larger screens. */
export function useSheetPlace(): ViewStyle {
  const paddingHorizontal = usePagePadding();
  return paddingHorizontal > 0 ? { justifyContent: 'center', paddingHorizontal } : { justifyContent: 'flex-end' };
}
