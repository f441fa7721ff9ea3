import type { Cloud } from '@/services/cloud';
import { environment } from '@/services/environment';
import type { Edition } from '@/shared/domain/edition';
import type { PassportTypeObj, VisaTerm } from '@/shared/domain/records/references';
import type { ListDataType, ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { phoneCountries } from '../phoneCountries';
import type { Backend } from '../types';
import { readerOf } from './readerOf';

const PAGE = 30;

const active = { 'status.key': STATUS_OBJ_V2.ACTIVE.key };

type Source =
  | 'airLineRef'
  | 'citiesRef'
  | 'communeRef'
  | 'countriesRef'
  | 'districtRef'
  | 'good_currency'
  | 'good_unit'
  | 'homesRef'
  | 'occupationsRef'
  | 'passportTypeRef'
  | 'portOfEntryRef'
  | 'provinceRef'
  | 'travelPurposeRef'
  | 'villageRef';

interface List {
  source: Source;
  /** Values that a record must have to belong to the list. */
  all?: Record<string, unknown>;
  /** The field that must have the key chosen in another list, for instance the province of a district. */
  parent?: string;
  /** The records contain search terms, so the cloud searches this list. Other lists are searched on the device. */
  hasKeywords?: true;
  /** The values of the default record, or the field that must have the chosen key. False when no form needs a default. */
  standard?: Record<string, unknown> | string | false;
}

const lists: Record<Exclude<ListDataType, 'PHONE_COUNTRIES'>, List> = {
  HOMES: { source: 'homesRef' },
  CARRIER_CODES: { source: 'airLineRef', all: active, hasKeywords: true, standard: active },
  GEO_COUNTRIES: { source: 'countriesRef', all: active, hasKeywords: true },
  GEO_PROVINCE: { source: 'provinceRef', standard: 'key' },
  GEO_DISTRICT: { source: 'districtRef', parent: 'province.key', standard: 'province.key' },
  GEO_COMMUNE: { source: 'communeRef', parent: 'district.key', standard: 'district.key' },
  GEO_VILLAGE: { source: 'villageRef', parent: 'commune.key', standard: 'commune.key' },
  GEO_CITY: { source: 'citiesRef', hasKeywords: true },
  GOOD_UNIT: { source: 'good_unit', standard: { isDefault: true } },
  GOOD_CURRENCY: { source: 'good_currency', standard: { isDefault: true } },
  TRAVEL_PURPOSE: { source: 'travelPurposeRef', standard: false },
  OCCUPATION: { source: 'occupationsRef', all: active, standard: false },
  PORT_OF_ENTRY: { source: 'portOfEntryRef', all: active, parent: 'travel_mode.key', hasKeywords: true, standard: 'key' },
  PASSPORT_TYPE: { source: 'passportTypeRef', all: active, standard: false },
};

const listOf = (listType: ListDataType | undefined): List | undefined => lists[listType as keyof typeof lists];

export function cloudLists(cloud: Cloud, edition: Edition) {
  const { collection, doc, documentId, limit, orderBy, passportTypeRef, settingRef, startAfter, where } = cloud;
  const { matching, readRows } = readerOf(cloud);

  return {
    fetchDataSelector: async ({ listType, selectedKey, orderByField, searchText, pageParam }) => {
      if (listType === 'PHONE_COUNTRIES') return phoneCountries;
      const list = listOf(listType);
      if (!list) return { results: [], next: null };
      const { source, all = {}, parent, hasKeywords } = list;
      const results = await readRows<ReferenceOption>(
        cloud[source](),
        ...matching(all),
        ...(parent && (selectedKey || listType !== 'PORT_OF_ENTRY') ? matching({ [parent]: selectedKey }) : []),
        ...(searchText && hasKeywords ? [where('keywords', 'array-contains', searchText.toUpperCase())] : []),
        ...(orderByField ? [orderBy(orderByField)] : []),
        // Sort by the id too: otherwise records with the same name could be lost between two pages.
        orderBy(documentId()),
        ...(pageParam ? [startAfter(...(orderByField ? [pageParam[orderByField as keyof ReferenceOption] ?? null] : []), pageParam.key)] : []),
        limit(PAGE),
      );
      return { results, next: (results.length >= PAGE && results.at(-1)) || null };
    },

    fetchDefaultData: async ({ listType, selectedKey }) => {
      const { source, standard = {} } = listOf(listType) ?? {};
      if (!source || standard === false) return null;
      const wanted = typeof standard === 'string' ? { [standard]: selectedKey } : standard;
      const [first] = await readRows<ReferenceOption>(cloud[source](), ...matching(wanted), limit(1));
      // The mainland's form always begins with a currency, so it takes the first one when none is marked as default.
      if (!first && listType === 'GOOD_CURRENCY' && edition === 'mainland') return (await readRows<ReferenceOption>(cloud[source](), limit(1)))[0] ?? null;
      return first ?? null;
    },

    fetchVisaTermConditions: () => readRows<VisaTerm>(collection(doc(settingRef(), environment.CONFIG), 'terms_conditions'), orderBy('order')),

    fetchPassportType: () => readRows<PassportTypeObj>(passportTypeRef(), ...matching(active), orderBy('order')),
  } satisfies Partial<Backend>;
}
