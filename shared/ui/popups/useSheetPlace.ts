import type { ViewStyle } from 'react-native';
import { usePagePadding } from '../screen/usePagePadding';

/** Where a pop-up with a choice stands: at the foot of a phone's screen, in the middle of a larger one. */
export function useSheetPlace(): ViewStyle {
  const paddingHorizontal = usePagePadding();
  return paddingHorizontal > 0 ? { justifyContent: 'center', paddingHorizontal } : { justifyContent: 'flex-end' };
}
