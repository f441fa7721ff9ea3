import type { ViewStyle } from 'react-native';
import { useOrientation } from './OrientationProvider';

/** Where a pop-up with a choice stands: at the foot of a phone's screen, in the middle of a larger one. */
export function useSheetPlace(): ViewStyle {
  const { isTablet, isFoldable, ipadPadding, foldPadding } = useOrientation();
  if (!isTablet && !isFoldable) return { justifyContent: 'flex-end' };
  return { justifyContent: 'center', paddingHorizontal: isTablet ? ipadPadding : foldPadding };
}
