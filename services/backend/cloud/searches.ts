/*
 * Searches the cloud for earlier arrivals, visas and profiles that match what a traveller has
 * typed. Small helpers each build a part of the query, and the returned functions spread these
 * parts into one list of constraints. The edition changes which constraints are sent. Some
 * searches pass through `orNone` and turn a failure into an empty result; `checkUpdateArrival` and
 * `checkVisaOnline` let it reach the caller.
 */
import type { Cloud } from '@/services/cloud';
import { reasonOf } from '@/services/reasonOf';
import type { QueryConstraint } from '@/services/references';
import type { Edition } from '@/shared/domain/edition';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Profile } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses';
import type { Backend, Traveller } from '../types';
import { readerOf } from './ask';

/** Nobody waits for a search for doubles that fails: the form goes on without it. */
async function orNone<Found>(search: Promise<Found[]>): Promise<Found[]> {
  try {
    // The `await` is needed here: if the promise were returned as it is, its rejection would
    // bypass the `catch`.
    return await search;
  } catch (error) {
    console.warn('The search for earlier records failed:', reasonOf(error));
    return [];
  }
}

const keyOf = ({ key }: { key: number }) => key;

/** Finds the records of a traveller, whoever made them. The mainland edition asks for less. */
export function cloudSearches(cloud: Cloud, edition: Edition, account: string) {
  const { cam_arrival_movement_ref, cam_visa_online_movement_ref, limit, orderBy, profileRef, where } = cloud;
  const { matching, readRows } = readerOf(cloud);
  const { ACTIVE, IN_REVIEW, SUBMITTED } = STATUS_OBJ_V2;

  const findArrivals = (...constraints: QueryConstraint[]) => readRows<ArrivalMovement>(cam_arrival_movement_ref(), ...constraints);
  const inStatus = (...statuses: { key: number }[]) => where('status.key', 'in', statuses.map(keyOf));
  // Puts the latest arrival day first; `updated_at` decides only between rows of the same day.
  // `checkUpdateArrival` relies on this order when it takes the first row.
  const arrivingFrom = (day: number) => [where('dateArrivalKey', '>=', day), orderBy('dateArrivalKey', 'desc'), orderBy('updated_at', 'desc')];

  const passportOf = ({ passportNumber, nationality }: Traveller) => matching({ passportNumber, 'nationality.key': nationality?.key });
  const phoneOf = ({ phoneCountryCode, phoneNumber }: Traveller) =>
    matching({ 'phoneCountryCode.callingCode': phoneCountryCode?.callingCode, phoneNumber });
  const personOf = (traveller: Traveller) => [
    // Records hold null for somebody without a surname.
    where('surname', '==', traveller.surname || null),
    ...matching({ givenName: traveller.givenName, dob_key: traveller.dob_key }),
    ...matching({ 'gender.key': traveller.gender?.key, 'nationality.key': traveller.nationality?.key }),
    ...phoneOf(traveller),
  ];

  /** By passport, else by name and phone: the passport may be a new one. */
  async function findUnderWay(traveller: Traveller, fromDay: number): Promise<ArrivalMovement[]> {
    const underWay = [...matching({ isDeleted: false }), inStatus(IN_REVIEW, SUBMITTED)];
    // This branch ignores `fromDay` and the passport, so arrivals on earlier days can be found
    // too, in no requested order.
    if (edition === 'mainland') return findArrivals(...personOf(traveller), ...underWay);
    const byPassport = await findArrivals(...passportOf(traveller), ...underWay, ...arrivingFrom(fromDay));
    return byPassport.length > 0 ? byPassport : findArrivals(...personOf(traveller), ...underWay, ...arrivingFrom(fromDay));
  }

  return {
    checkExistArrivalProfile: (traveller, fromDay) => orNone(findUnderWay(traveller, fromDay)),

    checkExistPassportNo: (traveller) =>
      orNone(findArrivals(...passportOf(traveller), ...phoneOf(traveller), ...matching({ isDeleted: false }), inStatus(IN_REVIEW, ACTIVE))),

    checkExistUserProfile: async (passportNumber, nationalityKey) => {
      const wanted = matching({ passportNumber, 'nationality.key': nationalityKey });
      // The order makes the single row the most recently updated profile. Because of `orNone`, a
      // null result can mean a failed search as well as no profile.
      const profiles = readRows<Profile>(profileRef(account), ...wanted, orderBy('updated_at', 'desc'), limit(1));
      return (await orNone(profiles))[0] ?? null;
    },

    checkUpdateArrival: async (traveller, fromDay) => {
      const { passportNumber, phoneNumber } = traveller;
      // Trims a copy, so that ' 123 ' finds the record stored as '123' and the caller's object
      // stays unchanged.
      const typed = { ...traveller, passportNumber: passportNumber?.trim(), phoneNumber: phoneNumber?.trim() };
      const rows = await findArrivals(...passportOf(typed), ...phoneOf(typed), inStatus(ACTIVE, IN_REVIEW), ...arrivingFrom(fromDay));
      return rows[0] ?? null;
    },

    checkVisaOnline: async (passportNumber, phoneNumber, phoneCountryCode) => {
      const { GRANTED } = VISA_STATUS_OBJ;
      const rows = await readRows<VisaMovement>(
        cam_visa_online_movement_ref(),
        ...matching({ passportNumber: passportNumber.trim() }),
        ...phoneOf({ phoneNumber: phoneNumber.trim(), phoneCountryCode }),
        ...(edition === 'global' ? [inStatus(GRANTED)] : []),
      );
      // Deleted rows are dropped here because the query has no condition on `isDeleted`.
      const live = rows.filter(({ isDeleted }) => !isDeleted);
      // Outside the global edition the rows can have any status, so a granted visa goes before the
      // others. From a live ungranted row followed by a live granted one, the second is returned;
      // without a granted one, the first live row is.
      return live.find(({ status }) => isOneOf(status, GRANTED)) ?? live[0] ?? null;
    },
  } satisfies Partial<Backend>;
}
