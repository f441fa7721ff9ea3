/*
 * Declares the local table of travel purposes, with the name columns spread in from
 * `languageNames` and `kept` set to `signedIn` for its sync. A record without `updated_at` gets
 * `now`, and `status_key` is taken from `status.key`.
 */
import type { Status } from '@/shared/domain/statuses/statuses';
import { date, json, now, number, required, text } from '../columns';
import { defineTable } from '../defineTable';
import { languageNames } from './languageNames';

export const travelPurposes = defineTable<{ status: Status; keywords: string[]; visaTypeKeys: string[] }>()(
  'travel_purpose',
  {
    key: required(text),
    created_at: required(date),
    created_by: json,
    date_key: number,
    keywords: json,
    ...languageNames,
    order: number,
    page_key: number,
    status: json,
    updated_at: { ...required(date), missing: now },
    updated_by: json,
    visaTypeKeys: json,
    visaTypes: json,
    status_key: { ...number, from: 'status.key' },
  },
  { sync: { worker: 'FETCH_TRAVEL_PURPOSE', kept: 'signedIn', source: ({ travelPurposeRef }) => travelPurposeRef() } },
);
