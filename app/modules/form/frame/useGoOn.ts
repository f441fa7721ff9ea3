import { useIsInFront } from '@/shared/ui/overlay/useIsInFront';
import { useScreensCovered } from '@/shared/ui/overlay/openOverlays';
import { useSeen } from '@/shared/ui/overlay/useSeen';
import { useFormActions, useFormState } from '../steps/useStepForm';

/** Long enough for the page to turn and for people to notice. */
const LOOK = 600;

/**
 * The function that continues from the present page. It works only after the page has been visible for a moment, since the second tap of a double tap
 * was meant for the previous page, or for something that covered this page.
 */
export function useGoOn(): { goOn: () => void; isOpen: boolean } {
  const { next, store } = useFormActions();
  const isUncovered = !useScreensCovered();
  const isInSight = useIsInFront() && isUncovered;
  const page = useFormState(({ step, isLoading }) => (isLoading ? undefined : step));
  const seen = useSeen(page, isInSight, LOOK);
  return {
    // Two presses may arrive before the screen is drawn again.
    goOn: () => void (seen === store.getState().step && next()),
    isOpen: seen !== undefined && seen === page,
  };
}
