import { firstValidDay } from '@/shared/domain/declarations/arrivalDays';
import type { DayKey } from '@/shared/domain/records/values';
import { useAuthStore } from '../session/store';
import { today, useCertainDay } from '../today';

/** Declarations with an earlier day of arrival don't count any more: for a search, now. */
export const validFrom = (): DayKey => firstValidDay(today(), useAuthStore.getState().config);

/** The same in a screen, which learns of the next day while it is open. */
export function useValidFrom(): DayKey {
  const config = useAuthStore((state) => state.config);
  return firstValidDay(useCertainDay(), config);
}
