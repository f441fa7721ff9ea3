/*
 * Defines the table of countries, which has no `rowsOf` because its rows are the same for
 * everybody. Its ready flag is therefore set only after the whole download, not after the first
 * page.
 */
import type { Status } from '@/shared/domain/statuses/statuses';
import { date, flag, json, number, required, text } from '../columns';
import { defineTable } from '../defineTable';

/**
 * With `kept` as `signedIn`, `useSnapshotBackground` follows this table only when there is a uid.
 * For guests and other editions `useReferenceLists` fills it, and deletes rows whose `key` the
 * fetched list lacks.
 */
export const countries = defineTable<{ status: Status; keywords: string[] }>()(
  'countries',
  {
    key: required(text),
    created_at: required(date),
    updated_at: required(date),
    en_short_name: text,
    geo_id: { ...number, from: 'id' },
    kh_nationality: text,
    updated_by: json,
    cioc: text,
    num_code: text,
    kh_short_name: text,
    alpha_2_code: text,
    nationality: text,
    alpha_3_code: text,
    keywords: json,
    is_moh_alert_country: flag,
    isImport: flag,
    fr_short_name: text,
    fr_nationality: text,
    page_key: number,
    en_nationality: text,
    status: json,
    status_key: { ...number, from: 'status.key' },
    created_by: json,
    created_by_key: { ...text, from: 'created_by.key' },
    updated_by_key: { ...text, from: 'updated_by.key' },
    visa_exception: flag,
    visa_exception_diplomatic_passport_period: number,
    visa_exception_official_passport_period: number,
    visa_exception_ordinary_passport_period: number,
  },
  { sync: { worker: 'FETCH_COUNTRIES_DOWNLOAD', kept: 'signedIn', source: ({ countriesRef }) => countriesRef() } },
);
