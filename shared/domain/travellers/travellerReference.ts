import { numberToDate } from '@/shared/utilities/dates';
import { generateKeywords } from '@/shared/utilities/keywords';
import { toZoneName } from '@/shared/utilities/latinLetters';
import { phoneNumberOf } from './travellerShapes';
import type { TravellerDetail } from '../records/traveller';

const MISSING = '-';

const namePart = (name: string | null | undefined) => name?.trim().replaceAll(/\s/g, '-') || MISSING;

/**
 * The text by which the app finds a traveller's visa application from their profile. Stored texts are compared character by character, so keep the
 * format: two spaces in a name give two hyphens, and nothing is changed to capitals.
 */
export function getUniqueRefId(traveller: TravellerDetail | null | undefined): string | null {
  if (!traveller) return null;
  const birth = numberToDate(traveller.dob_key);
  return [
    namePart(traveller.surname),
    namePart(traveller.givenName),
    ...(birth ? [birth.getDate(), birth.getMonth() + 1, birth.getFullYear()] : [MISSING, MISSING, MISSING]),
    traveller.passportNumber || MISSING,
    traveller.nationality?.alpha_3_code || MISSING,
  ].join('_');
}

/** The traveller as passports name them. Old records may spell a name in another way. */
const personOf = ({ surname, givenName, dob_key }: TravellerDetail): string =>
  [...[surname, givenName].map((name) => toZoneName(name ?? '').trim()), dob_key].join('_');

/** Whether two records are about the same person. Whoever scans a new passport may get a new profile. */
export const isSamePerson = (one: TravellerDetail, other: TravellerDetail): boolean =>
  Boolean(one.profile_key && one.profile_key === other.profile_key) || personOf(one) === personOf(other);

/** Old records may have no nationality, which says nothing about the passport. */
const isOtherNationality = (one: TravellerDetail, other: TravellerDetail): boolean => {
  const [code, otherCode] = [one, other].map(({ nationality }) => nationality?.alpha_3_code);
  return Boolean(code && otherCode) && code !== otherCode;
};

/**
 * Whether a record names another passport, another name or another nationality than the traveller has now. Visas and declarations are valid only for what
 * they name.
 */
export const isForOtherPassport = (record: TravellerDetail, traveller: TravellerDetail): boolean =>
  Boolean(record.passportNumber && traveller.passportNumber) &&
  (record.passportNumber !== traveller.passportNumber || personOf(record) !== personOf(traveller) || isOtherNationality(record, traveller));

/** The keywords by which a search finds a row: the names and their beginnings, and the full passport number, phone number and e-mail address. */
export const travellerKeywords = (traveller: TravellerDetail): string[] => [
  ...generateKeywords([traveller.surname, traveller.givenName]),
  ...[traveller.passportNumber, phoneNumberOf(traveller), traveller.email].filter((text): text is string => Boolean(text)),
];
