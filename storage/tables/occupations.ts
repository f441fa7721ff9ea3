/*
 * Defines the table of occupations, a shared list with a name in each language, which counters
 * keep too because it has no `rowsOf`.
 */
import type { Status } from '@/shared/domain/statuses/statuses';
import { date, json, now, number, required, text } from '../columns';
import { defineTable, type RowOf } from '../defineTable';
import { languageNames } from './languageNames';

/**
 * `updated_at` falls back to `now` when a record has none; `created_at` has no fallback.
 */
export const occupations = defineTable<{ status: Status; keywords: string[] }>()(
  'occupations',
  {
    key: required(text),
    created_at: required(date),
    updated_at: { ...required(date), missing: now },
    created_by: json,
    updated_by: json,
    date_key: number,
    keywords: json,
    ...languageNames,
    order: number,
    page_key: number,
    status: json,
    status_key: { ...number, from: 'status.key' },
  },
  { sync: { worker: 'FETCH_OCCUPATION', kept: 'signedIn', source: ({ occupationsRef }) => occupationsRef() } },
);

/**
 * Changes along with the columns above.
 */
export type OccupationRow = RowOf<typeof occupations>;
