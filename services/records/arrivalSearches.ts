import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import type { DayKey } from '@/shared/domain/records/values';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses';
import { askServer, type CloudReach } from '../backend/askServer';
import { reasonOf } from '../reasonOf';

/** Finds the declarations of a traveller, whoever made them. */

const { ACTIVE, IN_REVIEW, SUBMITTED } = STATUS_OBJ_V2;

/** What a search can ask for. */
function wantedOf({ cam_arrival_movement_ref, matching, orderBy, readRows, where }: CloudReach, traveller: TravellerDetail) {
  const { passportNumber, nationality, phoneCountryCode, phoneNumber, surname, givenName, dob_key, gender } = traveller;
  const phone = matching({ 'phoneCountryCode.callingCode': phoneCountryCode?.callingCode, phoneNumber });
  return {
    find: (...wanted: ReturnType<typeof matching>[]) => readRows<ArrivalMovement>(cam_arrival_movement_ref(), ...wanted.flat()),
    passport: matching({ passportNumber, 'nationality.key': nationality?.key }),
    phone,
    // Records hold null for somebody without a surname.
    person: [
      where('surname', '==', surname || null),
      ...matching({ givenName, dob_key, 'gender.key': gender?.key, 'nationality.key': nationality?.key }),
      ...phone,
    ],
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
      console.warn('The search for earlier declarations failed:', reasonOf(error));
      return [];
    });

/** Declarations under way: by passport, else by name and phone, as the passport may be a new one. The day bounds the search outside the mainland edition. */
export const checkExistArrivalProfile = orNone(
  askServer({
    global: async (cloud, traveller: TravellerDetail, fromDay: DayKey) => {
      const { find, passport, person, present, inStatus, arrivingFrom } = wantedOf(cloud, traveller);
      const underWay = [...present, ...inStatus(IN_REVIEW, SUBMITTED)];
      if (cloud.edition === 'mainland') return find(person, underWay);
      const byPassport = await find(passport, underWay, arrivingFrom(fromDay));
      return byPassport.length > 0 ? byPassport : find(person, underWay, arrivingFrom(fromDay));
    },
  }),
);

export const checkExistPassportNo = orNone(
  askServer({
    global: (cloud, traveller: TravellerDetail) => {
      const { find, passport, phone, present, inStatus } = wantedOf(cloud, traveller);
      return find(passport, phone, present, inStatus(IN_REVIEW, ACTIVE));
    },
  }),
);

/** The latest submitted declaration of a traveller who arrives on that day or later. */
export const checkUpdateArrival = askServer({
  global: async (cloud, traveller: TravellerDetail, fromDay: DayKey) => {
    const { passportNumber, phoneNumber } = traveller;
    const typed = { ...traveller, passportNumber: passportNumber?.trim(), phoneNumber: phoneNumber?.trim() };
    const { find, passport, phone, inStatus, arrivingFrom } = wantedOf(cloud, typed);
    return (await find(passport, phone, inStatus(ACTIVE, IN_REVIEW), arrivingFrom(fromDay)))[0] ?? null;
  },
});
