import { useAuthStore } from '@/services/session/store';
import { useToday } from '@/services/today';
import type { DayKey } from '@/shared/domain/records/values';
import { toDateKey } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';

/** Whoever should have arrived before this day is late. The operator says how many days a declaration outlives its arrival. */
export function useExpiryKey(standard = 0): DayKey {
  const today = useToday();
  const days = useAuthStore(({ config }) => config?.expiration_minimum || standard);
  return toDateKey(dayjs(today).subtract(days, 'day').toDate())!;
}
