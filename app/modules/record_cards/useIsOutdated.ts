import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { isForOtherPassport } from '@/shared/domain/travellers/travellerReference';
import { ProfileDAO } from '@/storage/DBLocal';
import { useRow } from '@/storage/useRows';

/** Whether a record names another passport or another name than the traveller's profile does now. */
export function useIsOutdated(record: TravellerDetail): boolean {
  const { profile_key } = record;
  const profile = useRow(ProfileDAO, profile_key ? { where: [['key', '=', profile_key]] } : null);
  return Boolean(profile && !profile.isDeleted && isForOtherPassport(record, { ...profile, profile_key }));
}
