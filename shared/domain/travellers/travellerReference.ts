import { numberToDate } from '@/shared/utilities/dates';
import { generateKeywords } from '@/shared/utilities/keywords';
import { phoneNumberOf } from './travellerShapes';
import type { TravellerDetail } from '../records/traveller';

const MISSING = '-';

const namePart = (name: string | null | undefined) => name?.trim().replaceAll(/\s/g, '-') || MISSING;

/**
 * The text by which a traveller's visa application is found from a profile. It
 * is compared as it stands: two blanks in a name give two hyphens, and nothing
 * is written in capitals.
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

/** What a row is found by: the names and their beginnings, and the passport, phone and mail as they stand. */
export const travellerKeywords = (traveller: TravellerDetail): string[] => [
  ...generateKeywords([traveller.surname, traveller.givenName]),
  ...[traveller.passportNumber, phoneNumberOf(traveller), traveller.email].filter((text): text is string => Boolean(text)),
];
