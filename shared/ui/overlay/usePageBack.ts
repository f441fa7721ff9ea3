import { useBackKey } from './useBackKey';
import { useIsInFront } from './useIsInFront';

/** While `active`, the back key calls `onBack` in place of leaving the screen. */
export const usePageBack = (active: boolean, onBack: () => void) => useBackKey(useIsInFront() && active, onBack, true);

const stay = () => {};

/** While `isLocked`, the back key doesn't leave the screen: it has a way out of its own, or is not done yet. */
export const usePageLock = (isLocked: boolean) => usePageBack(isLocked, stay);
