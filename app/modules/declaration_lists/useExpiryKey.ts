import { useAuthStore } from '@/services/session/store';
import { useCertainDay } from '@/services/today';
import type { DayKey } from '@/shared/domain/records/values';
import { toDateKey } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';

/** The day before which arrivals count as expired. The operator sets for how many days after the arrival a declaration stays valid. */
export function useExpiryKey(standard = 0): DayKey {
  const today = useCertainDay();
  const days = useAuthStore(({ config }) => config?.expiration_minimum || standard);
  return toDateKey(dayjs(today).subtract(days, 'day').toDate())!;
}
