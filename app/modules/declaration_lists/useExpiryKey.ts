import { useGetServerTime } from '@/services/serverTime';
import { useAuthStore } from '@/services/session/store';
import type { DayKey } from '@/shared/domain/records/values';
import { toDateKey } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';

/** Whoever should have arrived before this day is late. The operator says how many days a declaration outlives its arrival. */
export function useExpiryKey(standard = 0): DayKey {
  const now = useGetServerTime();
  const days = useAuthStore(({ config }) => config?.expiration_minimum || standard);
  return toDateKey(dayjs(now).subtract(days, 'day').toDate())!;
}
