/*
 * Shows a single list of declarations without tabs, with its title, listing and filter taken from
 * the route, and a search that uses the same filter.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ListingPage } from '@/app/modules/record_cards';
import { strings } from '@/shared/i18n/catalogue';
import type { RouteParameters } from '@/shared/routes';
import { ArrivalList, ArrivalSearchResult } from './ArrivalList';

/** The route "LIST_ARRIVAL": one list of the account's declarations, for instance the drafts. */
export function ListArrivalContainer() {
  // Only the title has a default. A caller who wants the drafts must also pass their status.
  const { title = strings('myEArrivalDrafts'), listing_type, filterOption } = useRoute<RouteProp<RouteParameters, 'LIST_ARRIVAL'>>().params ?? {};
  return (
    <ListingPage title={title} SearchResult={ArrivalSearchResult} filterOption={filterOption}>
      <ArrivalList listing_type={listing_type} filterOption={filterOption} />
    </ListingPage>
  );
}
