import { logFailure } from '@/platform/logFailure';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import type { DayKey } from '@/shared/domain/records/values';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { findByPhone } from '@/shared/utilities/phoneNumbers';
import { askServer, type CloudReach } from '../backend/askServer';

/** Finds the declarations of a traveller, whoever made them. */

const { ACTIVE, IN_REVIEW, SUBMITTED } = STATUS_OBJ_V2;

/** What a search can ask for. */
function wantedOf({ cam_arrival_movement_ref, matching, orderBy, readRows, where }: CloudReach, traveller: TravellerDetail) {
  const { passportNumber, nationality, phoneCountryCode, phoneNumber, surname, givenName, dob_key, gender } = traveller;
  const callingCode = phoneCountryCode?.callingCode;
  const find = (...wanted: ReturnType<typeof matching>[]) => readRows<ArrivalMovement>(cam_arrival_movement_ref(), ...wanted.flat());
  return {
    find,
    findWithPhone: (...wanted: ReturnType<typeof matching>[]) =>
      findByPhone(phoneNumber, callingCode, (number) => find(...wanted, matching({ 'phoneCountryCode.callingCode': callingCode, phoneNumber: number }))),
    passport: matching({ passportNumber, 'nationality.key': nationality?.key }),
    // Records hold null for somebody without a surname.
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

/** Nobody waits for a search for doubles that fails: the form goes on without it. */
const orNone =
  <Given extends unknown[], Found>(search: (...given: Given) => Promise<Found[]>) =>
  (...given: Given): Promise<Found[]> =>
    search(...given).catch((error: unknown) => {
      logFailure('The search for earlier declarations failed', error);
      return [];
    });

/** Declarations under way: by passport, else by name and phone, as the passport may be a new one. The day bounds the search outside the mainland edition. */
export const checkExistArrivalProfile = orNone(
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

/** Declarations that still hold for arrivals from that day on. A counter asks for no phone: there the passport alone finds them. */
export const checkExistPassportNo = orNone(
  askServer({
    global: async (cloud, traveller: TravellerDetail, fromDay: DayKey, isCounter: boolean) => {
      const { find, findWithPhone, passport, present, inStatus, arrivingFrom } = wantedOf(cloud, traveller);
      const valid = [...present, ...inStatus(IN_REVIEW, ACTIVE)];
      if (isCounter) return find(passport, valid, arrivingFrom(fromDay));
      return (await findWithPhone(passport, valid)).filter(({ dateArrivalKey }) => (dateArrivalKey ?? 0) >= fromDay);
    },
  }),
);

/** The latest submitted declaration of a traveller who arrives on that day or later. */
export const checkUpdateArrival = askServer({
  global: async (cloud, traveller: TravellerDetail, fromDay: DayKey) => {
    const { findWithPhone, passport, inStatus, arrivingFrom } = wantedOf(cloud, { ...traveller, passportNumber: traveller.passportNumber?.trim() });
    const found = await findWithPhone(passport, inStatus(ACTIVE, IN_REVIEW), arrivingFrom(fromDay));
    return found.toSorted((one, other) => (other.dateArrivalKey ?? 0) - (one.dateArrivalKey ?? 0))[0] ?? null;
  },
});
