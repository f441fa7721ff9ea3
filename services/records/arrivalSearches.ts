import { logFailure } from '@/platform/logFailure';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import type { DayKey } from '@/shared/domain/records/values';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { findByPhone } from '@/shared/utilities/phoneNumbers';
import { askServer, type CloudReach } from '../backend/askServer';
import { sayFailed } from '../session/ended';

// Searches for declarations of a traveller, in all accounts.

const { ACTIVE, IN_REVIEW, REJECTED, SUBMITTED } = STATUS_OBJ_V2;

/** The conditions from which the searches are put together. */
function wantedOf({ cam_arrival_movement_ref, matching, orderBy, readRows, where }: CloudReach, traveller: TravellerDetail) {
  const { passportNumber, nationality, phoneCountryCode, phoneNumber, surname, givenName, dob_key, gender } = traveller;
  const callingCode = phoneCountryCode?.callingCode;
  const find = (...wanted: ReturnType<typeof matching>[]) => readRows<ArrivalMovement>(cam_arrival_movement_ref(), ...wanted.flat());
  return {
    find,
    findWithPhone: (...wanted: ReturnType<typeof matching>[]) =>
      findByPhone(phoneNumber, callingCode, (number) => find(...wanted, matching({ 'phoneCountryCode.callingCode': callingCode, phoneNumber: number }))),
    passport: matching({ passportNumber, 'nationality.key': nationality?.key }),
    // The records of somebody without a surname have null here.
    person: [where('surname', '==', surname || null), ...matching({ givenName, dob_key, 'gender.key': gender?.key, 'nationality.key': nationality?.key })],
    present: matching({ isDeleted: false }),
    inStatus: (...statuses: { key: number }[]) => [
      where(
        'status.key',
        'in',
        statuses.map(({ key }) => key),
      ),
    ],
    arrivingFrom: (day: DayKey) => [where('dateArrivalKey', '>=', day), orderBy('dateArrivalKey', 'desc'), orderBy('updated_at', 'desc')],
  };
}

/**
 * A form must go on even when it can't search for earlier declarations. So a failed search gives null, and the person is told: nobody should take it for
 * "none".
 */
const orTold =
  <Given extends unknown[], Found>(search: (traveller: TravellerDetail, ...given: Given) => Promise<Found[]>) =>
  (traveller: TravellerDetail, ...given: Given): Promise<Found[] | null> =>
    search(traveller, ...given).catch((error: unknown) => {
      logFailure('The search for earlier declarations failed', error);
      sayFailed(fullName(traveller), strings('arrivalsNotChecked'));
      return null;
    });

/**
 * Finds declarations that are handed in and not finished: by passport, otherwise by name and phone, because the
 * traveller may have a new passport. Only the global edition looks at the day of arrival.
 */
export const checkExistArrivalProfile = orTold(
  askServer({
    global: async (cloud, traveller: TravellerDetail, fromDay: DayKey) => {
      const { find, findWithPhone, passport, person, present, inStatus, arrivingFrom } = wantedOf(cloud, traveller);
      const underWay = [...present, ...inStatus(IN_REVIEW, SUBMITTED)];
      if (cloud.edition === 'mainland') return findWithPhone(person, underWay);
      const byPassport = await find(passport, underWay, arrivingFrom(fromDay));
      return byPassport.length > 0 ? byPassport : findWithPhone(person, underWay, arrivingFrom(fromDay));
    },
  }),
);

/** Finds valid declarations with this day of arrival or a later one. A counter asks for no phone number, so there the passport is enough. */
export const checkExistPassportNo = orTold(
  askServer({
    global: async (cloud, traveller: TravellerDetail, fromDay: DayKey, isCounter: boolean) => {
      const { find, findWithPhone, passport, present, inStatus, arrivingFrom } = wantedOf(cloud, traveller);
      const valid = [...present, ...inStatus(IN_REVIEW, ACTIVE)];
      if (isCounter) return find(passport, valid, arrivingFrom(fromDay));
      return (await findWithPhone(passport, valid)).filter(({ dateArrivalKey }) => (dateArrivalKey ?? 0) >= fromDay);
    },
  }),
);

/**
 * Finds the traveller's submitted declaration with the latest day of arrival, if that isn't before `fromDay`. A refused declaration, for which they
 * can choose another visa, counts only where there is no other.
 */
export const checkUpdateArrival = askServer({
  global: async (cloud, traveller: TravellerDetail, fromDay: DayKey) => {
    const { findWithPhone, passport, inStatus, arrivingFrom } = wantedOf(cloud, { ...traveller, passportNumber: traveller.passportNumber?.trim() });
    const found = await findWithPhone(passport, inStatus(ACTIVE, IN_REVIEW, REJECTED), arrivingFrom(fromDay));
    const latest = found.toSorted((one, other) => (other.dateArrivalKey ?? 0) - (one.dateArrivalKey ?? 0));
    return latest.find(({ status }) => !isOneOf(status, REJECTED)) ?? latest[0] ?? null;
  },
});
