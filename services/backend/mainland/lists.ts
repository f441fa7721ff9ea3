/*
 * Answers requests for selection lists, passport types and visa terms from the mainland's service.
 * Calling codes come from the app itself, and a missing list type or 'HOMES' gives an empty page
 * without a request. Other lists are read from the path in `endpoints`, page by page if an order
 * field is given.
 */
import type { RestQuery } from '@/services/rest/ArrivalApi';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { PassportTypeObj, VisaTerm } from '@/shared/domain/records/references';
import type { ListDataType, ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { removeSpace } from '@/shared/utilities/texts';
import { phoneCountries } from '../phoneCountries';
import type { Backend } from '../types';
import type { Service } from './serviceOf';

/**
 * This number isn't sent with the query, so it has to agree with the page length of the service.
 */
const PAGE = 20;

/** The path of each list. The service has no list of hotels. */
const endpoints: Record<Exclude<ListDataType, 'HOMES' | 'PHONE_COUNTRIES'>, string> = {
  CARRIER_CODES: API_ENDPOINT.AIRLINE,
  GEO_COUNTRIES: API_ENDPOINT.COUNTRY,
  GEO_PROVINCE: API_ENDPOINT.PROVINCE,
  GEO_DISTRICT: API_ENDPOINT.DISTRICT,
  GEO_COMMUNE: API_ENDPOINT.COMMUNE,
  GEO_VILLAGE: API_ENDPOINT.VILLAGE,
  GEO_CITY: API_ENDPOINT.CITY,
  GOOD_UNIT: API_ENDPOINT.GOODS_UNIT,
  GOOD_CURRENCY: API_ENDPOINT.GOODS_CURRENCY,
  TRAVEL_PURPOSE: API_ENDPOINT.TRAVEL_PURPOSE,
  OCCUPATION: API_ENDPOINT.OCCUPATION,
  PORT_OF_ENTRY: API_ENDPOINT.PORT_OF_ENTRY,
  PASSPORT_TYPE: API_ENDPOINT.PASSPORT_TYPE,
};

export const mainlandLists = ({ readList }: Service) =>
  ({
    fetchDataSelector: async ({ listType, selectedKey, orderByField, searchText, pageParam }) => {
      if (listType === 'PHONE_COUNTRIES') return phoneCountries;
      if (!listType || listType === 'HOMES') return { results: [], next: null };
      const read = (query: RestQuery) => readList<ReferenceOption>(endpoints[listType], { orderField: orderByField, ...query });
      const wanted = {
        search: searchText ? removeSpace(searchText).toUpperCase() : undefined,
        lastVisible: orderByField && pageParam ? String((pageParam[orderByField as keyof ReferenceOption] as string | null | undefined) ?? null) : undefined,
      };
      // An empty result may be due to the search text rather than the key. The key is therefore
      // asked for alone below: if it has records, the empty result stands.
      let results = await read({ ...wanted, key: selectedKey || undefined });
      // When no record belongs to the chosen key, offer the whole list: travellers must be able to fill in the field.
      if (results.length === 0 && selectedKey && (await read({ key: selectedKey })).length === 0) results = await read(wanted);
      // With 20 rows the last one becomes `next`; with 19 there is no further page. A list of
      // exactly 20 records thus leads to one more request, which finds nothing.
      return { results, next: (orderByField && results[PAGE - 1]) || null };
    },

    fetchPassportType: () => readList<PassportTypeObj>(API_ENDPOINT.PASSPORT_TYPE),
    fetchVisaTermConditions: () => readList<VisaTerm>(`${API_ENDPOINT.FETCH_SETTINGS}/eform/terms_conditions`),
  }) satisfies Partial<Backend>;
