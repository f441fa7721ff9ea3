/*
 * Shows the account's declarations in tabs, on a page that can also search them. The tabs follow
 * from the route's parameters, the edition and the first valid day. The listing and filter of a
 * tab go both to a query on the table and to the list that is drawn, so the two must be changed
 * together.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ListingPage, ListingTabs } from '@/app/modules/record_cards';
import { useValidFrom } from '@/services/records/validity';
import { useEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import type { RouteParameters } from '@/shared/routes';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import { ArrivalList, ArrivalSearchResult } from './ArrivalList';
import { mapArrivalCondition } from './arrivalQuery';
import { arrivalTabs } from './arrivalTabs';

/** The route "ARRIVAL_TAB": the account's declarations by status or kind. */
export function ArrivalTabScreen() {
  // The route may be opened without parameters.
  const { params = {} } = useRoute<RouteProp<RouteParameters, 'ARRIVAL_TAB'>>();
  const edition = useEdition();
  const firstDay = useValidFrom();
  // Only the global edition adds the day to the query of each tab, where `mapArrivalCondition`
  // ignores it for listings such as ALL.
  const isGlobal = edition === 'global';
  return (
    <ListingPage
      title={params.title ?? (isGlobal ? 'Orvanta' : strings('myEArrivalDrafts'))}
      SearchResult={ArrivalSearchResult}
      filterOption={isGlobal ? params.filterOption : undefined}
    >
      <ListingTabs
        tabs={arrivalTabs(params, edition, firstDay)}
        access={CamArrivalMovementDAO}
        queryOf={({ listing_type, filterOption }) =>
          mapArrivalCondition({ ...filterOption, listing_type, ...(isGlobal && { expired_date_key: firstDay }) }, edition)
        }
        renderList={({ listing_type, filterOption }) => <ArrivalList listing_type={listing_type} filterOption={filterOption} cardType={params.cardType} />}
      />
    </ListingPage>
  );
}
