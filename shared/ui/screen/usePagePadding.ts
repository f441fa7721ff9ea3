import { useOrientation } from './OrientationProvider';

/** The room at both sides of a page: on a wide screen its column keeps a width that reads well. */
export function usePagePadding(): number {
  const { isTablet, isFoldable, ipadPadding, foldPadding } = useOrientation();
  return isFoldable ? foldPadding : isTablet ? ipadPadding : 0;
}
