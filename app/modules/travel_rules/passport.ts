import { todayKey } from '@/services/today';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { toDateKey } from '@/shared/utilities/dates';

/** Nobody travels with a passport on its last day or later. */
export function isPassportExpired({ passportExpiryKey, passportExpiry }: Pick<TravellerDetail, 'passportExpiryKey' | 'passportExpiry'>): boolean {
  const lastDay = passportExpiryKey || toDateKey(passportExpiry);
  return Boolean(lastDay) && lastDay! <= todayKey();
}
