/*
 * Defines the table of passport types, a shared list that has two ways in: the job in `sync`, and
 * `useReferenceLists`.
 */
import type { PassportTypeObj } from '@/shared/domain/records/references';
import type { Status } from '@/shared/domain/statuses/statuses';
import { date, flag, json, now, number, required, text } from '../columns';
import { defineTable } from '../defineTable';
import { languageNames } from './languageNames';

/**
 * Because `sync` is set, `useReferenceLists` skips this table for people signed in to the global
 * edition.
 */
export const passportTypes = defineTable<PassportTypeObj & { status: Status }>()(
  'passport_type',
  {
    key: required(text),
    updated_at: { ...required(date), missing: now },
    order: number,
    name: text,
    ...languageNames,
    is_special: flag,
    is_included: flag,
    is_default: flag,
    visa_types: json,
    status: json,
    status_key: { ...number, from: 'status.key' },
  },
  { sync: { worker: 'FETCH_PASSPORT_TYPES', kept: 'signedIn', source: ({ passportTypeRef }) => passportTypeRef() } },
);
