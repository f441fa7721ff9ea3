/*
 * Defines the table for an account's arrival declarations and how it is brought up to date. Four
 * shared groups of columns are spread first, so a column of the same name further down replaces
 * theirs. Because the rows belong to an account, `fill` awaits `belongTo` before it queues the job
 * in `worker`, and the ready flag is set as pages arrive instead of at the end.
 */
import { type ArrivalMovement, DECLARED } from '@/shared/domain/records/arrival';
import { TRAVELLER } from '@/shared/domain/records/traveller';
import { TRIP } from '@/shared/domain/records/trip';
import { date, flag, json, number, text } from '../columns';
import { defineTable, type RowOf } from '../defineTable';
import { movementColumns } from './movementColumns';

/** The declarations of the account. Each has a header row, and a row for every traveller. */
export const camArrivalMovement = defineTable<ArrivalMovement>()(
  'cam_arrival_movement',
  {
    ...movementColumns,
    ...TRAVELLER,
    ...TRIP,
    ...DECLARED,
    profile_type: json,
    isKhmerCitizen: flag,
    is_already_exist_visa: flag,
    exist_visa_type: json,
    exist_visa_type_key: text,
    exist_visa_type_name: text,
    exist_visa_issue_date_key: number,
    exist_visa_expire_date_key: number,
    isViewProfile: flag,
    enableVOA: json,
    validVisaOption: json,
    visaDocRefPhoto: json,
    eVisaNo: text,
    dateOfExpiryEVisa: date,
    visaDocEVisaPhoto: json,
    hasSymptoms: flag,
    selectedSymptoms: json,
    selectedSymptomKeys: json,
    countriesIn14Days: json,
    dateOfArrival: date,
    dateArrivalKey: number,
    dateDoreduruDeparture: date,
    lastCity: json,
    nextCity: json,
    visa_key: text,
  },
  {
    indexes: ['updated_at', 'headerKey'],
    rowsOf: 'account',
    sync: {
      worker: 'FETCH_CAM_ARRIVAL_MOVEMENT_DOWNLOAD',
      otherWorker: 'FETCH_CAM_ARRIVAL_MOVEMENT',
      kept: 'signedIn',
      // `uid` is the owner from the job's payload. Without this filter the query would cover the
      // declarations of all accounts.
      source: ({ cam_arrival_movement_ref, query, where }, uid) => query(cam_arrival_movement_ref(), where('created_by', '==', uid)),
    },
  },
);

/**
 * Follows the columns above, so it needs no change when one is added.
 */
export type ArrivalRow = RowOf<typeof camArrivalMovement>;
