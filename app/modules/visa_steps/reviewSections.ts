/*
 * Turns the values of a form into titled sections of label and value pairs for reading back.
 * `reviewSections` is the entry: it gathers passport and contact rows for everyone, and adds the
 * trip rows unless the traveller is a member of a group. The helpers are pure functions of the
 * form's values, so the same values and language give the same rows. Missing answers pass through
 * as null or undefined values, since nothing here removes a row for being empty.
 */
import type { FormValues } from '@/shared/domain/formValues';
import { generateLanguageName } from '@/shared/domain/languageTexts';
import type { Edition } from '@/shared/domain/edition';
import { countryName, genderName, nationalityName, plainName } from '@/shared/domain/travellerNames';
import { labelOf } from '@/shared/i18n/catalogue';
import { type LanguageCode, langT } from '@/shared/i18n/languages';
import type { TextKey } from '@/shared/i18n/texts/en';
import { toSQLDate } from '@/shared/utilities/dateTexts';

/** What the traveller reads back before confirming: a label and its value, in sections. */

export type ReviewRow = readonly [label: TextKey, value: string | null | undefined];

/**
 * The title and the row labels are text keys, still to be translated by whoever draws them, while
 * the values are ready to show.
 */
export interface ReviewSection {
  title: TextKey;
  rows: ReviewRow[];
}

/**
 * Gives a falsy result when nothing is chosen or the choice has no text, so `labelOf` is never
 * called without one.
 */
const choiceText = (choice: { text?: string } | null | undefined) => choice?.text && labelOf(choice.text);

/**
 * The edition changes only the label of the document type row; its value comes from `passportType`
 * in both cases.
 */
function passportRows(values: FormValues, edition: Edition, language: LanguageCode): ReviewRow[] {
  const day = (date: unknown) => toSQLDate(date, true, language === langT.kh);
  return [
    ['surname', values.surname],
    ['givenName', values.givenName],
    ['sex', genderName(values.gender, language)],
    ['dateOfBirth', day(values.dateOfBirth)],
    ['CountryPlaceofBirth', countryName(values.birthCountry, language)],
    ['NationalityCitizenship', nationalityName(values.nationality, language)],
    ['passportNo', values.passportNumber],
    [edition === 'global' ? 'Traveldocumenttype' : 'Passporttype', plainName(values.passportType, language)],
    ['datePSExpire', day(values.passportExpiry)],
  ];
}

/**
 * The spread of an empty array leaves the social media row out altogether when `socialText` is
 * empty, whereas the other three rows stay even without a value.
 */
const contactRows = ({ socialText, socialOption, phoneCountryCode, phoneNumber, email }: FormValues): ReviewRow[] => [
  ...(socialText ? [['SocialMedia', socialOption?.text] as const] : []),
  ['CountryRegionCode', phoneCountryCode?.callingCode],
  ['PersonalContact', phoneNumber],
  ['email', email],
];

/** The number with its airline's letters, which most travellers type with it. */
function flight({ flightNumber, carrierCode }: FormValues): string {
  // Letters "K6" with the number "720" give "K6 720", while "k6720" already starts with them in
  // upper case and is returned just as it was typed. Without a number, only the letters remain.
  const letters = carrierCode?.iata ?? '';
  return flightNumber?.toUpperCase().startsWith(letters) ? flightNumber : [letters, flightNumber].filter(Boolean).join(' ');
}

function journeyRows(values: FormValues): ReviewRow[] {
  switch (values.modeOfTravel) {
    case 'AIR':
      // A private flight has no airline or flight number to show, so it returns before the rows
      // for those.
      if (values.typeOfAirTransport?.key === 'PRIVATE') return [['carrierName', values.carrierName]];
      return [
        ['FlightCode', values.carrierCode?.name],
        ['flightNumber', flight(values)],
      ];
    case 'LAND':
      return [
        ['typeVehicle', choiceText(values.vehicleType)],
        ['companyName', values.vehicleCompanyName],
      ];
    case 'SEA':
      return [
        ['typeVessel', choiceText(values.vesselType)],
        ['companyName', values.vesselCompanyName],
      ];
    // Without a known mode of travel, the trip section still appears, with the purpose as its only
    // row.
    default:
      return [];
  }
}

function addressRows({ accommodationType, hotelName, hotelNumber }: FormValues): ReviewRow[] {
  switch (accommodationType?.key) {
    case 'HOTEL':
      return [
        ['NameofHotel', hotelName],
        ['hotelContactNumber', hotelNumber],
      ];
    case 'PRIVATE_RESIDENTIAL':
      // The same field, `hotelNumber`, holds the contact number for both kinds of accommodation;
      // only the label differs.
      return [['PrivateResidentialContactNumber', hotelNumber]];
    default:
      return [];
  }
}

/**
 * A purpose picked from the list is named in the traveller's language; without an English name on
 * the option, the plain `travelPurpose` value is used.
 */
const purpose = ({ travelPurposeOption, travelPurpose }: FormValues, language: LanguageCode) =>
  travelPurposeOption?.name_en ? generateLanguageName(language, travelPurposeOption) : travelPurpose;

/** A member of a group answers for themselves alone; the trip is the group's. */
export function reviewSections(
  values: FormValues,
  { isMember, edition, language }: { isMember: boolean; edition: Edition; language: LanguageCode },
): [ReviewSection, ...ReviewSection[]] {
  const trip: ReviewSection[] = [
    { title: 'modeTravel', rows: [['travelPurpose', purpose(values, language)], ...journeyRows(values)] },
    { title: 'AddressInDoreduru', rows: addressRows(values) },
  ];
  // The two fixed sections come first, which is what lets the return type promise at least one
  // section.
  return [
    { title: 'PassportDetail', rows: passportRows(values, edition, language) },
    { title: 'ContactDetail', rows: contactRows(values) },
    ...(isMember ? [] : trip),
  ];
}
