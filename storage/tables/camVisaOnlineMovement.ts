/*
 * Defines the table for an account's visa applications, together with their payment and the
 * resulting visa. `keywords` also exists in `movementColumns`; the definition here must stay below
 * that spread, or its empty list for a missing value is lost. Columns with `from` take their value
 * from inside a nested object, such as `visaOption.key`, so that it has a column of its own beside
 * the JSON.
 */
import { TRAVELLER } from '@/shared/domain/records/traveller';
import { VISA_TRIP } from '@/shared/domain/records/trip';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { date, flag, json, number, text } from '../columns';
import { defineTable, type RowOf } from '../defineTable';
import { movementColumns } from './movementColumns';

/** The visa applications of the account. Each has a header row, and a row for every traveller. */
export const camVisaOnlineMovement = defineTable<VisaMovement>()(
  'cam_visa_online_movement',
  {
    ...movementColumns,
    ...TRAVELLER,
    ...VISA_TRIP,
    keywords: { ...json, missing: () => [] },
    refOtherDocumentsFiles: { ...json, missing: () => [] },
    date_key: number,
    unique_ref_id: text,
    application_no: text,
    application_date: date,
    invoice_id: text,
    visaOptionKey: { ...text, from: 'visaOption.key', missing: () => '' },
    entryTypeKey: { ...number, from: 'visaType.entry_type.key' },
    refOtherDocumentsFile: json,
    paid_at: date,
    paid_at_key: text,
    isPaid: json,
    paid_by: json,
    paid_name: text,
    paid_online: flag,
    paid_bank: json,
    paid_remark: text,
    paid_amount: number,
    invoice_no: text,
    transaction_status: json,
    arrival_header_key: text,
    arrival_movement_key: text,
    fee: number,
    price: number,
    qty: number,
    total_amount: number,
    issue_date: date,
    issue_date_key: number,
    exp_visa_date: date,
    exp_visa_date_key: number,
  },
  {
    indexes: ['updated_at'],
    rowsOf: 'account',
    sync: {
      worker: 'FETCH_VISA_ONLINE_MOVEMENT_DOWNLOAD',
      kept: 'signedIn',
      // The owner that `keepInStep` hands to the job must be the account's uid, because it is
      // compared with `created_by` here.
      source: ({ cam_visa_online_movement_ref, query, where }, uid) => query(cam_visa_online_movement_ref(), where('created_by', '==', uid)),
    },
  },
);

/**
 * Derived from the definition, so renaming a column shows up wherever a row is used.
 */
export type VisaRow = RowOf<typeof camVisaOnlineMovement>;
