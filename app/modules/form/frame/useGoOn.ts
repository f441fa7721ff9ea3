import { useIsInFront } from '@/shared/ui/overlay/useIsInFront';
import { useScreensCovered } from '@/shared/ui/overlay/openOverlays';
import { useSeen } from '@/shared/ui/overlay/useSeen';
import { useFormActions, useFormState } from '../steps/useStepForm';

/** Long enough to turn the page and to see that it has turned. */
const LOOK = 600;

/**
 * The way on from the present page. It works only after the page has been visible for a moment:
 * the second tap of a double tap was meant for the page before, or for what covered this one.
 */
export function useGoOn(): { goOn: () => void; isOpen: boolean } {
  const { next, store } = useFormActions();
  const isUncovered = !useScreensCovered();
  const isInSight = useIsInFront() && isUncovered;
  const page = useFormState(({ step, isLoading }) => (isLoading ? undefined : step));
  const seen = useSeen(page, isInSight, LOOK);
  return {
    // Two presses may arrive before anything is drawn again.
    goOn: () => void (seen === store.getState().step && next()),
    isOpen: seen !== undefined && seen === page,
  };
}
