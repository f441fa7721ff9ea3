import {
  cam_arrival_movement_ref,
  cam_visa_online_movement_ref,
  limit,
  orderBy,
  profileRef,
  type QueryConstraint,
  where,
} from '@/services/references';
import { reasonOf } from '@/services/reasonOf';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Profile } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses';
import { accountKey } from '../account';
import type { Backend, Traveller } from '../types';
import { matching, readRows } from './ask';

const { ACTIVE, IN_REVIEW, SUBMITTED } = STATUS_OBJ_V2;

const findArrivals = (...constraints: QueryConstraint[]) => readRows<ArrivalMovement>(cam_arrival_movement_ref(), ...constraints);

/** Nobody waits for a search for doubles that fails: the form goes on without it. */
async function orNothing<Found, Nothing>(search: Promise<Found>, nothing: Nothing): Promise<Found | Nothing> {
  try {
    return await search;
  } catch (error) {
    console.warn('The search for earlier records failed:', reasonOf(error));
    return nothing;
  }
}

const newestFirst = [orderBy('dateArrivalKey', 'desc'), orderBy('updated_at', 'desc')];

const passportOf = ({ passportNumber, nationality }: Traveller) => matching({ passportNumber, 'nationality.key': nationality?.key });

const phoneOf = ({ phoneCountryCode, phoneNumber }: Traveller) =>
  matching({ 'phoneCountryCode.callingCode': phoneCountryCode?.callingCode, phoneNumber });

const personOf = (traveller: Traveller) => [
  ...matching({ givenName: traveller.givenName, dob_key: traveller.dob_key, 'gender.key': traveller.gender?.key, 'nationality.key': traveller.nationality?.key }),
  // Records hold null for somebody without a surname.
  where('surname', '==', traveller.surname || null),
  ...phoneOf(traveller),
];

const underWay = [...matching({ isDeleted: false }), where('status.key', 'in', [IN_REVIEW.key, SUBMITTED.key])];

/** The same traveller by passport, else by name and phone: the passport may be a new one. */
async function findUnderWay(traveller: Traveller, fromDay: number): Promise<ArrivalMovement[]> {
  const upcoming = [...underWay, where('dateArrivalKey', '>=', fromDay), ...newestFirst];
  const byPassport = await findArrivals(...passportOf(traveller), ...upcoming);
  return byPassport.length > 0 ? byPassport : findArrivals(...personOf(traveller), ...upcoming);
}

/** The mainland edition goes by the person alone, whenever they arrive. */
export const checkExistPerson: Backend['checkExistArrivalProfile'] = (traveller) =>
  orNothing(findArrivals(...personOf(traveller), ...underWay), []);

export const cloudSearches = {
  checkExistArrivalProfile: (traveller, fromDay) => orNothing(findUnderWay(traveller, fromDay), []),

  checkExistPassportNo: (traveller) =>
    orNothing(
      findArrivals(...passportOf(traveller), ...phoneOf(traveller), ...matching({ isDeleted: false }), where('status.key', 'in', [IN_REVIEW.key, ACTIVE.key])),
      [],
    ),

  checkExistUserProfile: async (passportNumber, nationalityKey) => {
    const profiles = readRows<Profile>(
      profileRef(accountKey()),
      ...matching({ passportNumber, 'nationality.key': nationalityKey }),
      orderBy('updated_at', 'desc'),
      limit(1),
    );
    return (await orNothing(profiles, []))[0] ?? null;
  },

  checkUpdateArrival: async (traveller, fromDay) => {
    const { passportNumber, phoneNumber } = traveller;
    const typed = { ...traveller, passportNumber: passportNumber?.trim(), phoneNumber: phoneNumber?.trim() };
    const rows = await findArrivals(
      ...passportOf(typed),
      ...phoneOf(typed),
      where('status.key', 'in', [ACTIVE.key, IN_REVIEW.key]),
      where('dateArrivalKey', '>=', fromDay),
      ...newestFirst,
    );
    return rows[0] ?? null;
  },

  checkVisaOnline: async (...person) => (await findApplications(person, ...matching({ 'status.key': VISA_STATUS_OBJ.GRANTED.key })))[0] ?? null,
} satisfies Partial<Backend>;

/** The applications of a passport and a phone, without deleted ones. */
async function findApplications(
  [passportNumber, phoneNumber, phoneCountryCode]: Parameters<Backend['checkVisaOnline']>,
  ...constraints: QueryConstraint[]
): Promise<VisaMovement[]> {
  const person = [...matching({ passportNumber: passportNumber.trim() }), ...phoneOf({ phoneNumber: phoneNumber.trim(), phoneCountryCode })];
  const rows = await readRows<VisaMovement>(cam_visa_online_movement_ref(), ...person, ...constraints);
  return rows.filter(({ isDeleted }) => !isDeleted);
}

/** The mainland edition finds applications that aren't granted too. */
export const checkAnyVisaOnline: Backend['checkVisaOnline'] = async (...person) => {
  const rows = await findApplications(person);
  return rows.find(({ status }) => isOneOf(status, VISA_STATUS_OBJ.GRANTED)) ?? rows[0] ?? null;
};
