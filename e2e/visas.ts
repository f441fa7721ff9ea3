/*
 * Test data for visa applications: states, two kinds of visa, and a function that writes
 * applications straight to the server. Tests pass only the fields that matter to them; these are
 * laid over a complete application by a tourist that is paid and in review.
 */
import { COST, TOURIST_VISA } from '../shared/domain/testing/touristVisa';
import { getUniqueRefId } from '../shared/domain/travellers/travellerReference';
import { writeRecords } from '../storage/testing/writeRecords';
import { profile } from './arrivalRoad';
import type { Operator } from './fixtures';

export const DRAFT = { key: 2, text: 'Draft' };
export const REVIEW = { key: 3, text: 'In Review' };
export const REFUSED = { key: 10, text: 'Rejected' };
export const GRANTED = { key: 20, text: 'Granted' };

const PAID = { key: 1, text: 'Paid' };
const DAY = 86_400_000;

/**
 * Both kinds of visa share this stay of 30 days with a single entry. A test that needs more
 * entries replaces `entry_type` in its own `visaType`.
 */
const stay = { limit_duration_of_stay: 30, limit_duration_of_stay_type: { key: 1, name: 'Day' }, entry_type: { key: 1, name: 'Single' } };

/** A tourist's visa, which costs something. */
export const TOURIST = {
  visaOption: { key: 'VISA_T', code: 'T', text: 'Tourist visa' },
  visaType: { ...TOURIST_VISA, name: 'Tourist', name_en: 'Tourist visa', ...stay },
  ...COST,
  isPaid: PAID,
  paid_at: new Date(),
};

/** An official's visa: free, with a letter. */
export const OFFICIAL = {
  visaOption: { key: 'VISA_B', code: 'B', text: 'Official visa' },
  visaType: { key: 'B', code: 'B', name: 'Official', name_en: 'Official visa', fee_usd: 0, ...stay },
  fee: 0,
  price: 0,
  total_amount: 0,
  isPaid: null,
  paid_at: null,
};

/** Puts an application for each traveller on the server, as the app stores it: a header and a row, named "<key>-header" and "<key>". */
export async function applyFor(operator: Operator, account: string, ...applications: readonly ({ key: string } & Record<string, unknown>)[]) {
  // The clock is read once per call. `updated_at` then grows by 1 ms per application, so later
  // ones in the list are newer.
  const now = Date.now();
  const records = applications.flatMap(({ key, ...own }, index) => {
    const headerKey = `${key}-header`;
    // The order of the spreads matters: `own` comes last and wins over every default, including
    // the payment fields. The reference is computed with `own` as well, so that a changed name
    // gives a matching reference. Application numbers start again with each call: index 0 gives
    // 26120000001.
    const row = {
      ...profile,
      ...TOURIST,
      profile_key: profile.key,
      unique_ref_id: getUniqueRefId({ ...profile, ...own }),
      headerKey,
      type: { key: 2, name: 'individual' },
      status: REVIEW,
      application_no: `2612${String(index + 1).padStart(7, '0')}`,
      application_date: new Date(now),
      intendedDateOfEntry: new Date(now + 9 * DAY),
      portOfEntry: { key: 'PNH', name: 'ភ្នំពេញ', name_en: 'Phnom Penh International Airport' },
      modeOfTravel: 'AIR',
      typeOfAirTransport: { key: 'COMMERCIAL', text: 'Commercial' },
      carrierCode: { id: 17, name: 'Air France', iata: 'AF' },
      flightNumber: 'af172',
      travelPurposeOption: { key: 'holiday', name_en: 'Holiday', name_kh: 'វិស្សមកាល', order: 1 },
      refOtherDocumentsFiles: [],
      arrival_movement_key: null,
      created_by: account,
      created_at: new Date(now),
      updated_at: new Date(now + index),
      ...own,
    };
    // Each application becomes two records, so 200 applications write 400. The leader keeps the
    // profile's key even if `own` names another `profile_key`.
    return [
      { ...row, key: headerKey, isHeader: true, groupLeader: { ...profile, ...own, key: profile.key } },
      { ...row, key, isHeader: false },
    ];
  });
  await writeRecords(operator.url, 'cam_visa_online_movement', records);
}
