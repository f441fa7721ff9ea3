import { firstValidDay } from '@/shared/domain/declarations/arrivalDays';
import type { DayKey } from '@/shared/domain/records/values';
import { useAuthStore } from '../session/store';
import { today, useCertainDay } from '../today';

/** The first day of arrival that is still valid: earlier declarations have expired. For searches. */
export const validFrom = (): DayKey => firstValidDay(today(), useAuthStore.getState().config);

/** Like `validFrom`, for screens: they are drawn again when a new day begins. */
export function useValidFrom(): DayKey {
  const config = useAuthStore((state) => state.config);
  return firstValidDay(useCertainDay(), config);
}
