/*
 * Turns a stored declaration into an ordered list of titled sections that a screen can draw
 * without knowing the record. declarationSections passes the edition and the language to one small
 * function per section, and each returns rows of translated labels and values. Rows that make no
 * sense for the traveller's choices are left out, while most missing values are shown as unknown.
 * Nothing is stored or changed here, so the same input and texts give the same sections.
 */
import type { Edition } from '@/shared/domain/edition';
import { ENUM_MODE_OF_TRAVEL, OTHER_ORDER, TYPE_OF_ACCOMMODATION, TYPE_OF_TRANSPORT, YES_NO_DECLARATION_DATA_OBJ } from '@/shared/domain/formChoices';
import { generateLanguageName } from '@/shared/domain/languageTexts';
import type { ArrivalMovement, GoodDeclaration } from '@/shared/domain/records/arrival';
import type { AnswerObj, CityObj, CountryObj } from '@/shared/domain/records/references';
import { isOneOf } from '@/shared/domain/statuses';
import { countryName, genderName, plainName } from '@/shared/domain/travellerNames';
import { labelOf, type LanguageCode, strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { readDay } from '@/shared/utilities/dates';
import { toSQLDate } from '@/shared/utilities/dateTexts';

type Nothing = null | undefined;
/**
 * The label is already translated. Rows built by row() have a text for missing values; rows
 * written out as pairs may still carry null or undefined.
 */
type Row = readonly [label: string, value: string | Nothing];

/** A part of a declaration under its heading: rows, or what needs a look of its own. */
export interface DeclarationSection {
  /**
   * A key of the catalogue, unlike the labels of the rows; the card translates it, and also
   * compares it to pick a colour.
   */
  title: TextKey;
  rows?: Row[];
  answers?: readonly AnswerObj[];
  goods?: readonly GoodDeclaration[];
}

interface Reader {
  edition: Edition;
  language: LanguageCode;
}

const { YES, NO } = YES_NO_DECLARATION_DATA_OBJ;
const { AIR, LAND, SEA } = ENUM_MODE_OF_TRAVEL;

/**
 * An empty string counts as missing too.
 */
const known = (value: string | Nothing) => value || strings('Unknown');
const row = (label: TextKey, value: string | Nothing): Row => [strings(label), known(value)];

/** The word of a stored choice, which names it in the catalogue. */
const choice = (stored: { text?: string | null } | string | Nothing) => {
  // Choices are stored either as the bare text or as an object with a text. Without a text the
  // empty value is passed on, and row() shows it as unknown.
  const text = typeof stored === 'string' ? stored : stored?.text;
  return text && labelOf(text);
};

/**
 * Every language other than "kh" gets the English name.
 */
const shortName = (country: CountryObj | Nothing, language: LanguageCode) => (language === 'kh' ? country?.kh_short_name : country?.en_short_name);

function passport(data: ArrivalMovement, { edition, language }: Reader): Row[] {
  const { gender, birthCountry, nationality, passportType, occupationOption } = data;
  const day = (value: unknown) => toSQLDate(value, true, language === 'kh');
  // The field is chosen by language, so "kh" reads kh_nationality; the English one stands in when
  // it is missing or empty.
  const person = (nationality as Partial<Record<string, string>> | Nothing)?.[`${language}_nationality`] || nationality?.en_nationality;
  const document = plainName(passportType, language);
  // Nationality and code are joined from what is there: "French" and "FRA" give "French · FRA",
  // and a missing code leaves no stray dot. A missing document type reads as unknown in the global
  // edition but as ordinary elsewhere. The occupation appears only if one was chosen, and the
  // traveller's own words only if that choice was "other".
  return [
    row('surname', data.surname),
    row('givenName', data.givenName),
    row('sex', genderName(gender, language)),
    row('dateOfBirth', day(readDay(data.dob_key, data.dateOfBirth))),
    row('CountryPlaceofBirth', countryName(birthCountry, language)),
    row('countryCode', [person, nationality?.alpha_3_code].filter(Boolean).join(' · ')),
    row('passportNo', data.passportNumber),
    edition === 'global' ? row('Traveldocumenttype', document) : row('Passporttype', document || strings('Ordinary')),
    row('datePSExpire', day(readDay(data.passportExpiryKey, data.passportExpiry))),
    ...(occupationOption ? [[strings('occupation'), generateLanguageName(language, occupationOption)] as const] : []),
    ...(occupationOption?.order === OTHER_ORDER ? [[`${strings('occupation')} (${strings('Others')})`, known(data.occupation)] as const] : []),
  ];
}

function contact({ socialOption, socialText, phoneCountryCode, phoneNumber, email }: ArrivalMovement, { edition }: Reader): Row[] {
  // The mainland edition has this row even when it is empty; elsewhere it depends on socialText
  // being filled in.
  const messenger: Row[] =
    edition === 'mainland'
      ? [row('SocialMedia', [socialOption?.text, socialText].filter(Boolean).join(' · '))]
      : socialText
        ? [[strings('SocialMedia'), socialOption?.text]]
        : [];
  // The plus sign is added only to an existing code, so 855 becomes "+855" and a missing one is
  // shown as unknown.
  return [
    ...messenger,
    row('CountryRegionCode', phoneCountryCode?.callingCode && `+${phoneCountryCode.callingCode}`),
    row('MobileNumber', phoneNumber),
    row('email', email),
  ];
}

function period({ dateArrivalKey, dateOfArrival, dateDoreduruDeparture }: ArrivalMovement, { language }: Reader): Row[] {
  const day = (value: unknown) => toSQLDate(value, true, language === 'kh');
  // The arrival row is always there, the departure row only if a date was given. Neither goes
  // through known().
  return [
    [strings('dateArrivalDoreduru'), day(readDay(dateArrivalKey, dateOfArrival))],
    ...(dateDoreduruDeparture ? [[strings('dateDepartureDoreduru'), day(dateDoreduruDeparture)] as const] : []),
  ];
}

function travel(data: ArrivalMovement, { language }: Reader): Row[] {
  const { travelPurpose, travelPurposeOption: purpose, modeOfTravel: mode, typeOfAirTransport: transport } = data;
  // The mode of travel decides which details follow. A commercial flight adds the type of
  // transport, the flight code and the flight number; a private one adds the type and the
  // carrier's name. Land and sea each add a vehicle or vessel and its company. Without a mode only
  // the mode row remains, shown as unknown. For the purpose "other" the traveller's own text
  // replaces the name of the option.
  return [
    ...(travelPurpose ? [row('travelPurpose', purpose?.order === OTHER_ORDER ? travelPurpose : generateLanguageName(language, purpose))] : []),
    row('modeTravel', choice(mode)),
    ...(mode === AIR ? [row('typeAirTransport', choice(transport))] : []),
    ...(mode === AIR && isOneOf(transport, TYPE_OF_TRANSPORT.COMMERCIAL)
      ? [row('FlightCode', data.carrierCode?.name), row('flightNumber', data.flightNumber)]
      : []),
    ...(mode === AIR && isOneOf(transport, TYPE_OF_TRANSPORT.PRIVATE) ? [row('carrierName', data.carrierName)] : []),
    ...(mode === LAND ? [row('typeVehicle', choice(data.vehicleType)), row('companyName', data.vehicleCompanyName)] : []),
    ...(mode === SEA ? [row('typeVessel', choice(data.vesselType)), row('companyName', data.vesselCompanyName)] : []),
  ];
}

/**
 * hotelNumber holds the contact number for both kinds of stay, under different labels. For other
 * kinds the section keeps its heading but has no rows.
 */
function address({ accommodationType, hotelName, hotelNumber }: ArrivalMovement): Row[] {
  if (isOneOf(accommodationType, TYPE_OF_ACCOMMODATION.HOTEL)) return [row('NameofHotel', hotelName), row('hotelContactNumber', hotelNumber)];
  if (isOneOf(accommodationType, TYPE_OF_ACCOMMODATION.PRIVATE_RESIDENTIAL)) return [row('PrivateResidentialContactNumber', hotelNumber)];
  return [];
}

/** The mainland edition keeps cities, the global one countries. */
function placeName(place: CountryObj | CityObj | Nothing, language: LanguageCode): string | Nothing {
  // The kind of place is told by its fields, not by the edition. The check for a missing place
  // must come first, because "in" throws on null.
  if (!place || !('city' in place || 'country' in place)) return shortName(place, language);
  const country = typeof place.country === 'string' ? place.country : place.country?.en_short_name;
  // A city "Paris" in "France" gives "Paris - France"; if one part is missing, the other stands
  // alone.
  return [place.city, country].filter(Boolean).join(' - ');
}

function crossing({ lastCity, nextCity }: ArrivalMovement, { edition, language }: Reader): Row[] {
  const [last, next] = edition === 'global' ? (['lastCountry', 'nextCountry'] as const) : (['lastCity', 'nextCity'] as const);
  const onward = placeName(nextCity, language);
  // The place before the journey always has a row, if need be as unknown. The next place is left
  // out when it has no name.
  return [row(last, placeName(lastCity, language)), ...(onward ? [row(next, onward)] : [])];
}

function customs({ confirmDeclaration, overLimitMoney, haveGoodToDeclare }: ArrivalMovement): Row[] {
  const yesOrNo = (isYes: boolean) => strings(isYes ? YES.text : NO.text);
  // The first two questions read as "no" unless they were answered with yes. Only the question
  // about goods keeps an unanswered state: anything other than YES or NO becomes null and is shown
  // as unknown.
  return [
    row('customsDeclaration1', yesOrNo(Boolean(confirmDeclaration))),
    row('customsDeclaration2', yesOrNo(isOneOf(overLimitMoney, YES))),
    row('haveGoodToDeclare', isOneOf(haveGoodToDeclare, YES, NO) ? yesOrNo(isOneOf(haveGoodToDeclare, YES)) : null),
  ];
}

/** What a traveller has declared, section by section, in the language of the reader. */
export function declarationSections(data: ArrivalMovement, edition: Edition, language: LanguageCode): DeclarationSection[] {
  const reader = { edition, language };
  const { countriesIn14Days, declarationAnswers, goodDeclarations } = data;
  // Without visited countries the whole section is dropped. Countries that lack an English short
  // name are skipped, so the list gets no empty places between its commas.
  const visited: DeclarationSection[] = countriesIn14Days?.length
    ? [{ title: 'Visitedcountries', rows: [row('visitCountry', countriesIn14Days.flatMap(({ en_short_name }) => en_short_name || []).join(', '))] }]
    : [];
  const health: DeclarationSection = { title: 'HealthDeclaration', answers: declarationAnswers ?? [] };
  // The order here is the order on the screen. The global edition puts the visited countries
  // before the health section, the others after it. Health is listed even without answers, whereas
  // the goods need at least one entry.
  return [
    { title: 'PassportDetail', rows: passport(data, reader) },
    { title: 'ContactDetail', rows: contact(data, reader) },
    { title: 'PeriodTravelDoreduru', rows: period(data, reader) },
    { title: 'modeTravel', rows: travel(data, reader) },
    { title: 'AddressInDoreduru', rows: address(data) },
    { title: 'EnteringDepartingDoreduru', rows: crossing(data, reader) },
    ...(edition === 'global' ? [...visited, health] : [health, ...visited]),
    { title: 'CustomDeclaration', rows: customs(data) },
    ...(goodDeclarations?.length ? [{ title: 'Gooddeclarations', goods: goodDeclarations } as const] : []),
  ];
}
