import type { FieldRecords } from 'mrz';
import { dayjs } from './dayjs';
import { numberToDate } from './dates';

/** Adds the century to a year of birth with two digits. Years up to the current one are in this century. */
export function formatBirthYear(birthDate: string | null | undefined): string {
  if (!birthDate) return '';
  const thisYear = String(new Date().getFullYear()).slice(2);
  return `${birthDate.slice(0, 2) <= thisYear ? '20' : '19'}${birthDate}`;
}

/** Adds the century to an expiry date. Years up to 68 are in this century. */
const widenExpiry = (date: string) => date && `${date.slice(0, 2) <= '68' ? '20' : '19'}${date}`;

/** Writes the date as a local time, which `Date` and the date library read as the same day. Empty when the passport's zone has no date. */
function toDateText(day: string): string {
  const date = numberToDate(day);
  return date ? dayjs(date).format('YYYY-MM-DDTHH:mm:ss') : '';
}

export type ScanRecord = ReturnType<typeof packingDataScan>;

/** Converts the machine-readable zone of a passport or an identity card to texts for the profile form. */
export function packingDataScan(zone: FieldRecords | null | undefined) {
  const text = (field: keyof FieldRecords) => zone?.[field] || '';
  // German documents have only one letter for their country.
  const nationality = text('nationality') === 'D' ? 'DEU' : text('nationality');
  return {
    checkDigitDateOfBirth: text('birthDateCheckDigit'),
    checkDigitDateOfExpiry: text('expirationDateCheckDigit'),
    checkDigitDocumentNumber: text('documentNumberCheckDigit'),
    checkDigitFinal: text('compositeCheckDigit'),
    checkDigitPersonalNumber: text('personalNumberCheckDigit'),
    countryCode: nationality,
    dateOfBirth: text('birthDate'),
    dateOfBirthObject: toDateText(formatBirthYear(text('birthDate'))),
    dateOfExpiry: text('expirationDate'),
    dateOfExpiryObject: toDateText(widenExpiry(text('expirationDate'))),
    documentNumber: text('documentNumber'),
    documentType: text('documentCode'),
    givenNames: text('firstName'),
    issuingCountryCode: text('issuingState'),
    nationalityCountryCode: nationality,
    personalNumber: text('personalNumber') || text('optional1'),
    personalNumber2: text('optional2'),
    sex: text('sex'),
    surname: text('lastName'),
  };
}
