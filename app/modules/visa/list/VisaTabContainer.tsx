/*
 * Holds the three route components that list visa applications. Each reads its route's parameters,
 * sets a page title and offers the same search, and all of them show their records through
 * VisaOnlineList. The two tabbed pages also give ListingTabs a query per tab, built by
 * mapVisaCondition from the tab's listing_type.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ListingPage, ListingTabs } from '@/app/modules/record_cards';
import { useEdition } from '@/shared/edition';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import type { RouteParameters } from '@/shared/routes';
import { VisaOnlineMovementDAO } from '@/storage/DBLocal';
import { mapVisaCondition } from '../visaQuery';
import { VisaOnlineList, VisaSearchResult } from './VisaOnlineList';
import { HOME_VISA_TAB, VISA_HOME_TAB, VISA_TAB } from './visaTabs';

/** The route "VISA_TAB": the account's applications by status. */
export function VisaTabContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'VISA_TAB'>>();
  const edition = useEdition();
  // Parameters count only in the global edition. Elsewhere the empty object applies, which gives
  // the default title and the full set of tabs.
  const { title = 'Orvanta', is_home } = (edition === 'global' && params) || {};
  return (
    <ListingPage title={title} SearchResult={VisaSearchResult}>
      <ListingTabs
        tabs={is_home ? HOME_VISA_TAB : VISA_TAB}
        access={VisaOnlineMovementDAO}
        queryOf={({ listing_type }) => mapVisaCondition({ listing_type }, edition)}
        renderList={({ listing_type }) => <VisaOnlineList listing_type={listing_type} />}
      />
    </ListingPage>
  );
}

/** The route "VISA_HOME_TAB": applications with certain statuses, in one tab for single travellers and one for groups. */
export function VisaHomeTabContainer() {
  const { title = 'Orvanta', filterOption } = useRoute<RouteProp<RouteParameters, 'VISA_HOME_TAB'>>().params ?? {};
  const edition = useEdition();
  // While the configuration is missing this is false, so the tab bar stays visible.
  const hasNoGroups = useAuthStore(({ config }) => Boolean(config?.disable_group_submission));
  // The filter from the route goes into both the tab's query and its list, so that the two
  // describe the same applications. The tab's listing_type is spread last and therefore wins over
  // one in the filter. Only the global edition hides the bar when groups are disabled.
  return (
    <ListingPage title={title} SearchResult={VisaSearchResult}>
      <ListingTabs
        tabs={VISA_HOME_TAB}
        access={VisaOnlineMovementDAO}
        queryOf={({ listing_type }) => mapVisaCondition({ ...filterOption, listing_type }, edition)}
        isBarHidden={edition === 'global' && hasNoGroups}
        renderList={({ listing_type }) => <VisaOnlineList listing_type={listing_type} filterOption={filterOption} />}
      />
    </ListingPage>
  );
}

/** The route "LIST_VISA_ONLINE": a single list. */
export function ListVisaOnlineContainer() {
  // The route may be opened without parameters. Then listing_type is undefined, and the list shows
  // application cards, not the invoice cards of "PAYMENT".
  const { listing_type } = useRoute<RouteProp<RouteParameters, 'LIST_VISA_ONLINE'>>().params ?? {};
  return (
    <ListingPage title={strings('yourVisas')} SearchResult={VisaSearchResult}>
      <VisaOnlineList listing_type={listing_type} />
    </ListingPage>
  );
}
