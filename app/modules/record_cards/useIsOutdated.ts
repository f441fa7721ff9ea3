import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { isForOtherPassport } from '@/shared/domain/travellers/travellerReference';
import { ProfileDAO } from '@/storage/DBLocal';
import { useRows } from '@/storage/useRows';

/** Tells of each of these records whether it names another passport, another name or another nationality than the traveller's profile does now. */
export function useOutdated(records: readonly TravellerDetail[]): boolean[] {
  // Another record of the same traveller asks nothing new, so that the answer stays.
  const keys = [...new Set(records.flatMap(({ profile_key }) => profile_key ?? []))];
  const profiles = useRows(ProfileDAO, keys.length > 0 ? { where: [['key', 'in', keys]] } : null);
  return records.map((record) => {
    const { profile_key } = record;
    const profile = profiles?.find(({ key }) => key === profile_key);
    return Boolean(profile && !profile.isDeleted && isForOtherPassport(record, { ...profile, profile_key }));
  });
}

export const useIsOutdated = (record: TravellerDetail): boolean => useOutdated([record])[0]!;
