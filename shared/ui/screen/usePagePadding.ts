import { useOrientation } from './OrientationProvider';

/** The padding to the left and right of a page, so that lines on a wide screen aren't too long to read. */
export function usePagePadding(): number {
  const { isTablet, isFoldable, ipadPadding, foldPadding } = useOrientation();
  return isFoldable ? foldPadding : isTablet ? ipadPadding : 0;
}
