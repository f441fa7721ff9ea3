import { useBackKey } from './useBackKey';
import { useIsInFront } from './useIsInFront';

/** While `active`, the back key calls `onBack` instead of leaving the screen. */
export const usePageBack = (active: boolean, onBack: () => void) => useBackKey(useIsInFront() && active, onBack, true);

const stay = () => {};

/** While `isLocked`, the back key doesn't leave the screen. For screens that have their own way out, or that are still working. */
export const usePageLock = (isLocked: boolean) => usePageBack(isLocked, stay);
