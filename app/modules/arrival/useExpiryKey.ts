import { useGetServerTime } from '@/services/serverTime';
import { useAuthStore } from '@/services/session/store';
import type { DayKey } from '@/shared/domain/records/values';
import { toDateKey } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';

/** Who should have arrived before this day is late: today, or as many days earlier as the operator grants. */
export function useExpiryKey(): DayKey {
  const now = useGetServerTime();
  const grace = useAuthStore(({ config }) => config?.expiration_minimum ?? 0);
  return toDateKey(dayjs(now).subtract(grace, 'day').toDate())!;
}
