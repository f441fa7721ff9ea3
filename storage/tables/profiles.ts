/*
 * Defines the table for the profiles of an account's travellers. The columns below the `TRAVELLER`
 * spread win over any of the same name in it, so `isKhmerCitizen` must stay there to keep false as
 * its value when missing. The source gets the uid directly, without a filter on `created_by`.
 */
import { type Profile, TRAVELLER } from '@/shared/domain/records/traveller';
import { date, flag, json, now, number, required, text } from '../columns';
import { defineTable, type RowOf } from '../defineTable';

/** The profiles of the account's travellers. */
export const profiles = defineTable<Profile>()(
  'profiles',
  {
    key: required(text),
    created_at: required(date),
    updated_at: { ...required(date), missing: now },
    pageKey: number,
    created_by: text,
    createdDateKey: number,
    status: json,
    isDeleted: flag,
    ownerKey: text,
    keywords: json,
    ...TRAVELLER,
    isKhmerCitizen: { ...flag, missing: () => false },
    status_key: { ...number, from: 'status.key' },
    passport_type_key: { ...text, from: 'passportType.key' },
    nationality_alpha_3_code: { ...text, from: 'nationality.alpha_3_code' },
  },
  {
    indexes: ['updated_at'],
    rowsOf: 'account',
    sync: { worker: 'FETCH_PROFILE_DOWNLOAD', otherWorker: 'FETCH_PROFILE', kept: 'signedIn', source: ({ profileRef }, uid) => profileRef(uid) },
  },
);

/**
 * A profile as read from the columns above.
 */
export type ProfileRow = RowOf<typeof profiles>;
