/*
 * Turns the record of a declaration into titled sections for reading back. One function for each
 * topic picks the rows that apply and puts values into words, and declarationSections sets their
 * order. The edition decides on some labels, rows and places in that order, while the language
 * decides on the names. Nothing is stored or changed, so the same record can be read for another
 * edition or language at any time.
 */
import type { Edition } from '@/shared/domain/edition';
import { ENUM_MODE_OF_TRAVEL, isNo, isYes, OTHER_ORDER, type YesNo, YES_NO_DECLARATION_DATA_OBJ } from '@/shared/domain/forms/formChoices';
import { generateLanguageName } from '@/shared/domain/languageTexts';
import type { ArrivalMovement, CUSTOMS, GoodDeclaration } from '@/shared/domain/records/arrival';
import { addressLabels, journeyLabels, occupationRows, type RecordRow, recordRows, type RowLabel } from '@/shared/domain/recordRows';
import type { AnswerObj, CityObj, CountryObj } from '@/shared/domain/records/references';
import type { Nothing } from '@/shared/domain/records/values';
import { cityName, countryName } from '@/shared/domain/travellers/travellerNames';
import { labelOf, type LanguageCode, strings } from '@/shared/i18n/catalogue';
import { entryName } from '@/shared/i18n/entryNames';
import type { TextKey } from '@/shared/i18n/texts/en';
import { readDay } from '@/shared/utilities/dates';
import { toSQLDate } from '@/shared/utilities/dateTexts';

/** A part of a declaration under its own heading: plain rows, or content that is drawn in its own way. */
export interface DeclarationSection {
  title: TextKey;
  /**
   * The sections built here fill one of these three fields each, and the filled one tells how the
   * content is drawn.
   */
  rows?: RecordRow[];
  answers?: readonly AnswerObj[];
  goods?: readonly GoodDeclaration[];
}

/**
 * Handed to the functions for the sections, so that they agree on the edition and the language.
 */
interface Reader {
  edition: Edition;
  language: LanguageCode;
}

const { YES, NO } = YES_NO_DECLARATION_DATA_OBJ;

/**
 * An empty text counts as missing too, not just null.
 */
const orUnknown = (value: string | Nothing) => value || strings('Unknown');
const row = (label: TextKey, value: string | Nothing): RecordRow => [strings(label), orUnknown(value)];

/**
 * There is no switch from Khmer to English. A country without a Khmer name gives undefined, which
 * its row shows as "Unknown". Readers of other languages get the English short name when entryName
 * finds nothing.
 */
const shortName = (country: CountryObj | Nothing, language: LanguageCode) =>
  entryName(country, language) ?? (language === 'kh' ? country?.kh_short_name : country?.en_short_name);

/** Rows whose missing values show as "Unknown". */
const rows = (data: ArrivalMovement, { language }: Reader, ...labels: readonly RowLabel[]): RecordRow[] =>
  recordRows(data, language, ...labels).map(([label, value]) => [label, orUnknown(value)]);

function passport(data: ArrivalMovement, reader: Reader): RecordRow[] {
  // The rows appear in the order of these labels, with the occupation after them.
  const person = ['surname', 'givenName', 'sex', 'dateOfBirth', 'CountryPlaceofBirth', 'nationality', 'passportNo'] as const;
  const document = reader.edition === 'global' ? 'Traveldocumenttype' : 'Passporttype';
  return [...rows(data, reader, ...person, document, 'datePSExpire'), ...occupationRows(data, reader.language)];
}

function contact(data: ArrivalMovement, reader: Reader): RecordRow[] {
  const { socialOption, socialText, phoneCountryCode } = data;
  // The mainland edition keeps this row even when nothing was given, and joins option and text
  // with a dot between them. The global edition leaves the row out when there is no text.
  const messenger: RecordRow[] =
    reader.edition === 'mainland'
      ? [row('SocialMedia', [socialOption?.text, socialText].filter(Boolean).join(' · '))]
      : socialText
        ? [[strings('SocialMedia'), socialOption?.text]]
        : [];
  // A calling code of 855 is shown as "+855". Without a code there is no lone plus sign, the row
  // says "Unknown".
  return [
    ...messenger,
    row('CountryRegionCode', phoneCountryCode?.callingCode && `+${phoneCountryCode.callingCode}`),
    ...rows(data, reader, 'MobileNumber', 'email'),
  ];
}

function period({ dateArrivalKey, dateOfArrival, dateDoreduruDeparture }: ArrivalMovement, { language }: Reader): RecordRow[] {
  const day = (value: unknown) => toSQLDate(value, true, language === 'kh');
  // The arrival has its row in any case, the departure just when it was given.
  return [
    [strings('dateArrivalDoreduru'), day(readDay(dateArrivalKey, dateOfArrival))],
    ...(dateDoreduruDeparture ? [[strings('dateDepartureDoreduru'), day(dateDoreduruDeparture)] as const] : []),
  ];
}

function travel(data: ArrivalMovement, reader: Reader): RecordRow[] {
  const { travelPurpose, travelPurposeOption: purpose, modeOfTravel: mode, typeOfAirTransport: transport } = data;
  const isFlight = mode === ENUM_MODE_OF_TRAVEL.AIR;
  // The purpose is shown in the traveller's own words if the option is the one for "other", else
  // by the option's name. A flight whose type is missing says "Unknown" for the type and ends
  // there, without the rows of the journey. Other ways of travel keep those rows.
  return [
    ...(travelPurpose ? [row('travelPurpose', purpose?.order === OTHER_ORDER ? travelPurpose : generateLanguageName(reader.language, purpose))] : []),
    row('modeTravel', mode && labelOf(mode)),
    ...(isFlight ? [row('typeAirTransport', transport && labelOf(transport.text))] : []),
    ...(isFlight && !transport ? [] : rows(data, reader, ...journeyLabels(data))),
  ];
}

/** The name of a place. The mainland edition keeps cities, the global edition countries. */
function placeName(place: CountryObj | CityObj | Nothing, language: LanguageCode): string | Nothing {
  // The shape of the record decides, not the edition: { city: 'Hat Yai', country } is named as a
  // city, a record with just en_short_name as a country. The check for a missing place has to come
  // first, because "in" throws on null.
  return place && ('city' in place || 'country' in place) ? cityName(place, language) : shortName(place, language);
}

function crossing({ lastCity, nextCity }: ArrivalMovement, { edition, language }: Reader): RecordRow[] {
  // Both editions read the same two fields, and just the labels differ.
  const [last, next] = edition === 'global' ? (['lastCountry', 'nextCountry'] as const) : (['lastCity', 'nextCity'] as const);
  const onward = placeName(nextCity, language);
  // The last place has a row even when it is unknown. The next one is left out if it has no name.
  return [row(last, placeName(lastCity, language)), ...(onward ? [row(next, onward)] : [])];
}

/** Declarations from before a question was asked have no answer to it. */
const answerRow = (label: TextKey, answer: YesNo | Nothing): RecordRow =>
  row(label, isYes(answer) ? strings(YES.text) : isNo(answer) ? strings(NO.text) : null);

/** How each answer to the customs office is read back. The type check names an answer that has no row here; the list of goods has its own section. */
const CUSTOMS_ROWS: Record<Exclude<keyof typeof CUSTOMS, 'goodDeclarations'>, (data: ArrivalMovement) => RecordRow> = {
  // A missing confirmation reads as "No" here, not as "Unknown".
  confirmDeclaration: ({ confirmDeclaration }) => answerRow('customsDeclaration1', confirmDeclaration ? YES : NO),
  // Old records hold false for "no", and their copies on the device null.
  overLimitMoney: ({ overLimitMoney }) => answerRow('customsDeclaration2', overLimitMoney || NO),
  // Passed on as it is, so that a missing answer stays "Unknown" and isn't taken for a "No".
  haveGoodToDeclare: ({ haveGoodToDeclare }) => answerRow('haveGoodToDeclare', haveGoodToDeclare),
};

/** What a traveller has declared, section by section, in the language of the reader. */
export function declarationSections(data: ArrivalMovement, edition: Edition, language: LanguageCode): DeclarationSection[] {
  const reader = { edition, language };
  const { countriesIn14Days, declarationAnswers, goodDeclarations } = data;
  // Without visited countries the whole section is left out. Countries without a name are dropped
  // from the list, and if none is left the row says "Unknown".
  const visited: DeclarationSection[] = countriesIn14Days?.length
    ? [
        {
          title: 'Visitedcountries',
          rows: [
            row(
              'visitCountry',
              countriesIn14Days
                .map((country) => countryName(country, language))
                .filter(Boolean)
                .join(', '),
            ),
          ],
        },
      ]
    : [];
  // Stays even without answers, with an empty list.
  const health: DeclarationSection = { title: 'HealthDeclaration', answers: declarationAnswers ?? [] };
  // The visited countries stand before the health answers in the global edition and after them in
  // the mainland one. The rows for the customs office follow the order in which CUSTOMS_ROWS is
  // written, so moving an entry there moves its row. The goods come last, if there are any.
  return [
    { title: 'PassportDetail', rows: passport(data, reader) },
    { title: 'ContactDetail', rows: contact(data, reader) },
    { title: 'PeriodTravelDoreduru', rows: period(data, reader) },
    { title: 'modeTravel', rows: travel(data, reader) },
    { title: 'AddressInDoreduru', rows: rows(data, reader, ...addressLabels(data)) },
    { title: 'EnteringDepartingDoreduru', rows: crossing(data, reader) },
    ...(edition === 'global' ? [...visited, health] : [health, ...visited]),
    { title: 'CustomDeclaration', rows: Object.values(CUSTOMS_ROWS).map((read) => read(data)) },
    ...(goodDeclarations?.length ? [{ title: 'Gooddeclarations', goods: goodDeclarations } as const] : []),
  ];
}
