import type { Edition } from '@/shared/domain/edition';
import type { DayKey } from '@/shared/domain/records/values';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import type { ArrivalListing, ArrivalTabParams } from '@/shared/routeParameters/declarations';
import type { ArrivalListFilter } from './arrivalQuery';

const { ACTIVE, ARRIVED, PENDING, IN_REVIEW, REJECTED, SUBMITTED } = STATUS_OBJ_V2;

/** The statuses of all declarations that were handed in, whatever has become of them since. */
export const HANDED_IN: readonly number[] = [ACTIVE, IN_REVIEW, SUBMITTED, ARRIVED, REJECTED].map(({ key }) => key);

/**
 * The statuses under each tab, which is labelled by its key. An empty list means all statuses. A refused declaration stays under the tab where it waited,
 * and whatever was handed in expires with its day.
 */
type Tabs = Partial<Record<ArrivalListing, readonly number[]>>;

const ARRIVAL_TAB: Tabs = {
  ALL: [],
  DRAFTED: [PENDING.key],
  SUBMITTED: HANDED_IN,
  EXPIRED: HANDED_IN,
};

const HOME_ARRIVAL_TAB: Record<Edition, Tabs> = {
  global: { SUBMITTED: [ACTIVE.key, SUBMITTED.key, ARRIVED.key], REVIEW: [IN_REVIEW.key, REJECTED.key], EXPIRED: HANDED_IN },
  mainland: { INDIVIDUAL: [], GROUP: [] },
};

interface ArrivalTab {
  name: ArrivalListing;
  listing_type?: ArrivalListing;
  filterOption: Omit<ArrivalListFilter, 'listing_type'>;
}

/** The tabs of the screen "ARRIVAL_TAB", and what each of them lists. */
export function arrivalTabs({ is_home, type, filterOption }: ArrivalTabParams, edition: Edition, firstValidDay: DayKey): ArrivalTab[] {
  const tabs = Object.entries(is_home ? HOME_ARRIVAL_TAB[edition] : ARRIVAL_TAB) as [ArrivalListing, number[]][];
  return tabs.map(([name, status_keys]) => {
    if (edition === 'global') return { name, listing_type: name, filterOption: { status_keys } };
    if (is_home) return { name, listing_type: name, filterOption: filterOption ?? {} };
    return { name, listing_type: type, filterOption: { status_keys, expired_date_key: name === 'EXPIRED' ? firstValidDay : null } };
  });
}
