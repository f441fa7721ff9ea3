/*
 * Draws the account's declarations as cards, for a tab, a single list or a search. The listing and
 * the filter go to the fetching hook, whose result is spread into the list, and each card gets the
 * first valid day. A search uses the same list with its text added to the filter, and draws
 * nothing while the text is empty.
 */
import { RecordList } from '@/app/modules/record_cards';
import { useValidFrom } from '@/services/records/validity';
import { useEdition } from '@/shared/edition';
import type { ArrivalFilter, ArrivalListing, ArrivalTabParams } from '@/shared/routeParameters/declarations';
import type { SearchResultProps } from '@/shared/ui/headers/ListingHeader';
import { ArrivalCard } from './cards/ArrivalCard';
import { NoArrivals } from './NoArrivals';
import type { ArrivalListFilter } from './arrivalQuery';
import { useFetchListArrival } from './useFetchListArrival';

interface ArrivalListProps extends Pick<ArrivalTabParams, 'cardType'> {
  listing_type?: ArrivalListing;
  filterOption?: Omit<ArrivalListFilter, 'listing_type'>;
}

/** The account's declarations that match, the last changed first. */
export function ArrivalList({ listing_type, filterOption, cardType }: ArrivalListProps) {
  // The global edition adds the day here, over one in `filterOption`. In the mainland edition the
  // day comes only from the caller's filter.
  const isGlobal = useEdition() === 'global';
  const firstDay = useValidFrom();
  return (
    <RecordList
      {...useFetchListArrival({ ...filterOption, listing_type, ...(isGlobal && { expired_date_key: firstDay }) })}
      renderItem={(row) => <ArrivalCard item={row} expire_date_key={firstDay} />}
      // When a search finds nothing, the list doesn't offer to begin a declaration.
      Empty={filterOption?.search_text ? undefined : <NoArrivals isGroup={listing_type === 'GROUP'} cardType={cardType} />}
    />
  );
}

export const ArrivalSearchResult = ({ searchText, params }: SearchResultProps<ArrivalFilter>) =>
  searchText ? <ArrivalList filterOption={{ ...params, search_text: searchText }} /> : null;
