/*
 * Turns one visa application into the titled sections of label and value rows that a detail page
 * can show. visaSections calls one builder per section in a fixed order and gives each the same
 * record, edition and language. The builders keep no state. They take rows with ready labels from
 * recordRows and write by hand those that need a lookup, a fallback or a condition. A section may
 * also carry the uploaded document that backs its rows.
 */
import type { Edition } from '@/shared/domain/edition';
import { ENUM_MODE_OF_TRAVEL, TYPE_OF_ACCOMMODATION } from '@/shared/domain/forms/formChoices';
import { generateLanguageName, khmerOrEnglish } from '@/shared/domain/languageTexts';
import { addressLabels, journeyLabels, type RecordRow, recordRows } from '@/shared/domain/recordRows';
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { plainName } from '@/shared/domain/travellers/travellerNames';
import { isGranted } from '@/shared/domain/visas/visaProgress';
import { visaName, visaStay } from '@/shared/domain/visas/visaTexts';
import { type LanguageCode, strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { readDay } from '@/shared/utilities/dates';
import { toSQLDate } from '@/shared/utilities/dateTexts';

/** A part of an application under its own heading, with the document that belongs to it. */
export interface VisaSection {
  /**
   * A message key that still has to be translated, unlike the row labels written below, which have
   * already gone through strings.
   */
  title: TextKey;
  rows: RecordRow[];
  /**
   * Left out by sections that never have a document, and null where this application's answers
   * call for none.
   */
  paper?: AttachmentFile | null;
}

interface Reader {
  edition: Edition;
  language: LanguageCode;
}

function visa(data: VisaMovement, { language }: Reader): VisaSection {
  const { visaType } = data;
  const day = (date: Date | null) => toSQLDate(date, true, language === 'kh');
  // These rows are built for every application, but they are only spread into the section once
  // isGranted holds.
  const granted: RecordRow[] = [
    [strings('visaIssued'), day(readDay(data.issue_date_key, data.issue_date))],
    [strings('expiryDate'), day(readDay(data.exp_visa_date_key, data.exp_visa_date))],
    [strings('lengthOfStay'), visaStay(visaType)],
  ];
  // A visa type named "Tourist" with the code "T" reads "Tourist - (T)". Without a visa type the
  // value stays empty, so no stray brackets appear.
  return {
    title: 'VisaOnline',
    rows: [
      [strings('VisaType'), visaType && `${visaName(visaType, language)} - (${visaType.code ?? ''})`],
      [strings('IntendedDateOfEntry'), day(readDay(data.intendedDateOfEntryKey, data.intendedDateOfEntry))],
      ...(isGranted(data) ? granted : []),
      [strings('PortofEntry'), plainName(data.portOfEntry, language)],
      ...recordRows(data, language, 'email'),
    ],
  };
}

function passport(data: VisaMovement, { edition, language }: Reader): VisaSection {
  const person = ['surname', 'givenName', 'sex', 'dateOfBirth', 'CountryPlaceofBirth', 'NationalityCitizenship', 'passportNo'] as const;
  // The same passport type goes under a different label key in the global edition, so the key is
  // chosen here and handed to recordRows.
  const document = edition === 'global' ? 'Traveldocumenttype' : 'Passporttype';
  return {
    title: 'PassportDetail',
    rows: [
      ...recordRows(data, language, ...person),
      // Not every record has a passport type.
      ...(data.passportType?.key ? recordRows(data, language, document) : []),
      ...recordRows(data, language, 'datePSExpire'),
    ],
    paper: data.passport,
  };
}

function contact(data: VisaMovement, { language }: Reader): VisaSection {
  // The text alone decides whether the social media row appears. An option "Telegram" with the
  // text "dara" gives "Telegram: dara".
  const { socialOption, socialText } = data;
  return {
    title: 'ContactDetail',
    rows: [
      ...(socialText ? [[strings('SocialMedia'), `${socialOption?.text ?? ''}: ${socialText}`] as const] : []),
      ...recordRows(data, language, 'CountryRegionCode', 'PersonalContact', 'email'),
    ],
  };
}

function journey(data: VisaMovement, { language }: Reader): VisaSection {
  const { modeOfTravel, travelPurpose, travelPurposeOption, flightTicketInOutFile } = data;
  const labels = journeyLabels(data);
  // A purpose picked from the options is named in the reader's language; otherwise the stored
  // travelPurpose is shown as it is.
  const purpose = travelPurposeOption ? generateLanguageName(language, travelPurposeOption) : travelPurpose;
  // The purpose row appears only for travel by air. The ticket follows the labels instead, so it
  // is attached exactly when journeyLabels asks for a flight number.
  return {
    title: 'FlightInformation',
    rows: [...(modeOfTravel === ENUM_MODE_OF_TRAVEL.AIR ? [[strings('travelPurpose'), purpose] as const] : []), ...recordRows(data, language, ...labels)],
    paper: labels.includes('flightNumber') ? flightTicketInOutFile : null,
  };
}

function address(data: VisaMovement, { language }: Reader): VisaSection {
  const { accommodationType, province, homeNo, hotelReservationDocumentFile } = data;
  const labels = addressLabels(data);
  const place: RecordRow[] = [
    [strings('province'), khmerOrEnglish(language, province?.name, province?.en_name)],
    [strings('address'), homeNo],
  ];
  // The province and address rows depend on the labels: if addressLabels returns none, the section
  // has no rows at all. The hotel reservation is chosen by the accommodation type alone,
  // independently of the rows.
  return {
    title: 'AccommodationInformation',
    rows: labels.length ? [...recordRows(data, language, ...labels), ...place] : [],
    paper: isOneOf(accommodationType, TYPE_OF_ACCOMMODATION.HOTEL) ? hotelReservationDocumentFile : null,
  };
}

/** Everything that a traveller has stated in their application, section by section, in the reader's language. */
export const visaSections = (data: VisaMovement, edition: Edition, language: LanguageCode): VisaSection[] =>
  [visa, passport, contact, journey, ...(data.accommodationType ? [address] : [])].map((section) => section(data, { edition, language }));
