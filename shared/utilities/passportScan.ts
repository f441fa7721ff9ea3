import type { FieldRecords } from 'mrz';
import { dayjs } from './dayjs';
import { numberToDate } from './dates';

/** Two-digit years of birth up to the present one lie in this century. */
export function formatBirthYear(birthDate: string | null | undefined): string {
  if (!birthDate) return '';
  const thisYear = String(new Date().getFullYear()).slice(2);
  return `${birthDate.slice(0, 2) <= thisYear ? '20' : '19'}${birthDate}`;
}

/** Passports run out within this century until the year 68. */
const widenExpiry = (date: string) => date && `${date.slice(0, 2) <= '68' ? '20' : '19'}${date}`;

/** A local time that every reader of dates takes for the same day; empty when the zone held no date. */
function toDateText(day: string): string {
  const date = numberToDate(day);
  return date ? dayjs(date).format('YYYY-MM-DDTHH:mm:ss') : '';
}

export type ScanRecord = ReturnType<typeof packingDataScan>;

/** What the machine-readable zone of a passport or identity card says, as texts for the profile form. */
export function packingDataScan(zone: FieldRecords | null | undefined) {
  const text = (field: keyof FieldRecords) => zone?.[field] || '';
  // German documents name their country by one letter.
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
