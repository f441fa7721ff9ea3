import { labelOf, strings } from '@/shared/i18n/catalogue';
import { type LanguageCode, langT } from '@/shared/i18n/languages';
import type { TextKey } from '@/shared/i18n/texts/en';
import { readDay } from '@/shared/utilities/dates';
import { toSQLDate } from '@/shared/utilities/dateTexts';
import { ENUM_MODE_OF_TRAVEL, OTHER_ORDER, TYPE_OF_ACCOMMODATION, TYPE_OF_TRANSPORT } from './forms/formChoices';
import { generateLanguageName } from './languageTexts';
import type { TravellerDetail } from './records/traveller';
import type { Trip } from './records/trip';
import { isOneOf } from './statuses/statuses';
import { countryName, genderName, nationalityName, nationalityWithCode, plainName } from './travellers/travellerNames';

/** A label and its value, on pages where nothing can be changed. */
export type RecordRow = readonly [label: string, value: string | null | undefined];

type Read = (record: TravellerDetail & Trip, language: LanguageCode) => RecordRow[1];

const day = (date: Date | null, language: LanguageCode) => toSQLDate(date, true, language === langT.kh);

/** The word of a stored choice. The choice's `text` is the key of that word in the catalogue. */
const choice = (stored: { text?: string | null } | null | undefined) => stored?.text && labelOf(stored.text);

/** The flight number with the airline's letters in front. Most travellers have typed those letters too. */
function flight({ flightNumber, carrierCode }: Trip) {
  const letters = carrierCode?.iata ?? '';
  return flightNumber && letters + flightNumber.toUpperCase().replace(letters, '').trim();
}

/** The rows that declarations, visa applications and travellers' profiles have in common, by their labels. */
const VALUES = {
  surname: ({ surname }) => surname,
  givenName: ({ givenName }) => givenName,
  sex: ({ gender }, language) => genderName(gender, language),
  dateOfBirth: ({ dob_key, dateOfBirth }, language) => day(readDay(dob_key, dateOfBirth), language),
  CountryPlaceofBirth: ({ birthCountry }, language) => countryName(birthCountry, language),
  nationality: ({ nationality }, language) => nationalityWithCode(nationality, language),
  NationalityCitizenship: ({ nationality }, language) => nationalityName(nationality, language),
  passportNo: ({ passportNumber }) => passportNumber,
  Traveldocumenttype: ({ passportType }, language) => plainName(passportType, language),
  Passporttype: ({ passportType }, language) => plainName(passportType, language) || strings('Ordinary'),
  datePSExpire: ({ passportExpiryKey, passportExpiry }, language) => day(readDay(passportExpiryKey, passportExpiry), language),

  CountryRegionCode: ({ phoneCountryCode }) => phoneCountryCode?.callingCode,
  PersonalContact: ({ phoneNumber }) => phoneNumber,
  MobileNumber: ({ phoneNumber }) => phoneNumber,
  email: ({ email }) => email,

  FlightCode: ({ carrierCode }) => carrierCode?.name,
  flightNumber: flight,
  carrierName: ({ carrierName }) => carrierName,
  typeVehicle: ({ vehicleType }) => choice(vehicleType),
  typeVessel: ({ vesselType }) => choice(vesselType),
  companyName: (trip) => (trip.modeOfTravel === 'SEA' ? trip.vesselCompanyName : trip.vehicleCompanyName),

  NameofHotel: ({ hotelName }) => hotelName,
  hotelContactNumber: ({ hotelNumber }) => hotelNumber,
  PrivateResidentialContactNumber: ({ hotelNumber }) => hotelNumber,
} satisfies Partial<Record<TextKey, Read>>;

export type RowLabel = keyof typeof VALUES;

export const recordRows = (record: TravellerDetail & Trip, language: LanguageCode, ...labels: readonly RowLabel[]): RecordRow[] =>
  labels.map((label) => [strings(label), VALUES[label](record, language)]);

/** The occupation: the entry of the list, and the traveller's own words where no entry fits. */
export function occupationRows({ occupation, occupationOption }: TravellerDetail, language: LanguageCode): RecordRow[] {
  const isTyped = occupationOption ? occupationOption.order === OTHER_ORDER : occupation;
  return [
    ...(occupationOption ? [[strings('occupation'), generateLanguageName(language, occupationOption)] as const] : []),
    ...(isTyped ? [[`${strings('occupation')} (${strings('Others')})`, occupation || strings('Unknown')] as const] : []),
  ];
}

const { AIR, LAND, SEA } = ENUM_MODE_OF_TRAVEL;

/** The rows about the journey, for each way of travelling. */
export function journeyLabels({ modeOfTravel, typeOfAirTransport }: Trip): RowLabel[] {
  if (modeOfTravel === AIR) return isOneOf(typeOfAirTransport, TYPE_OF_TRANSPORT.COMMERCIAL) ? ['FlightCode', 'flightNumber'] : ['carrierName'];
  if (modeOfTravel === LAND) return ['typeVehicle', 'companyName'];
  return modeOfTravel === SEA ? ['typeVessel', 'companyName'] : [];
}

/** The rows about the place where the traveller stays. */
export function addressLabels({ accommodationType }: Trip): RowLabel[] {
  if (isOneOf(accommodationType, TYPE_OF_ACCOMMODATION.HOTEL)) return ['NameofHotel', 'hotelContactNumber'];
  return isOneOf(accommodationType, TYPE_OF_ACCOMMODATION.PRIVATE_RESIDENTIAL) ? ['PrivateResidentialContactNumber'] : [];
}
