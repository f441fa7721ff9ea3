import { isOneOf, STATUS_OBJ, type Status } from '@/shared/domain/statuses/statuses';
import type { PlainRecord } from '../documents/types';
import type { Endpoint } from './call';

const pageSize = 20;

type Selection = (record: PlainRecord, key: string) => boolean;

const below =
  (parent: string): Selection =>
  (record, key) =>
    (record[parent] as { key?: string } | undefined)?.key === key;

/** The lists from which people choose in forms. `selects` keeps the records that fit the key that was chosen in another field. */
const lists: Record<string, { collection: string; selects?: Selection }> = {
  '/eform/fetch-airline': { collection: 'airlines' },
  '/eform/fetch-country': { collection: 'countries' },
  '/eform/fetch-city': { collection: 'cities' },
  '/eform/fetch-occupation': { collection: 'occupations' },
  '/eform/fetch-passport-type': { collection: 'passport_types' },
  '/eform/fetch-port-of-entry': { collection: 'port_of_entrys', selects: below('travel_mode') },
  '/eform/fetch-travel-purpose': {
    collection: 'travel_purpose',
    selects: ({ visaTypeKeys }, key) => !Array.isArray(visaTypeKeys) || visaTypeKeys.includes(key),
  },
  '/setting/fetch-provinces': { collection: 'geo_provinces' },
  '/setting/fetch-districts/': { collection: 'geo_districts', selects: below('province') },
  '/setting/fetch-communes/': { collection: 'geo_communes', selects: below('district') },
  '/setting/fetch-villages/': { collection: 'geo_villages', selects: below('commune') },
  '/setting/fetch-good-units': { collection: 'good_units' },
  '/setting/fetch-good-currencies': { collection: 'good_currency' },
};

const isActive = ({ status }: PlainRecord): boolean => status === undefined || isOneOf(status as Status | null, STATUS_OBJ.ACTIVE);

/** Brings texts into one form, because a client sends its search in capitals and with hyphens for blanks, also at both ends. */
const plainTerm = (text: string): string =>
  text
    .toUpperCase()
    .replace(/[\s-]+/g, ' ')
    .trim();

function matches(record: PlainRecord, term: string): boolean {
  if (Array.isArray(record.keywords)) return record.keywords.some((keyword) => plainTerm(String(keyword)) === term);
  return ['en_name', 'name_en', 'name', 'text', 'code'].some((field) => plainTerm(String((record[field] as string | undefined) ?? '')).includes(term));
}

const textOf = (value: unknown): string => (value instanceof Date ? value.toISOString() : String(value));

/** All records after the last one that has this value. Values are compared as texts, because the client sends the value in the address. */
const after = (records: PlainRecord[], field: string, value: string): PlainRecord[] =>
  records.slice(records.findLastIndex((record) => textOf(record[field]) === value) + 1);

const listEndpoint =
  ({ collection, selects }: { collection: string; selects?: Selection }): Endpoint =>
  (call) => {
    const key = call.query.get('key');
    const term = plainTerm(call.query.get('search') ?? '');
    const orderField = call.query.get('orderField');
    const lastVisible = call.query.get('lastVisible');
    const records = call
      .find(collection, {}, orderField ?? undefined)
      .filter((record) => isActive(record) && (!key || !selects || selects(record, key)) && (!term || matches(record, term)));
    if (!orderField) return records;
    return (lastVisible === null ? records : after(records, orderField, lastVisible)).slice(0, pageSize);
  };

export const listEndpoints: Record<string, Endpoint> = Object.fromEntries(Object.entries(lists).map(([path, list]) => [`GET ${path}`, listEndpoint(list)]));
