/*
 * Writes complete declarations straight to the server, so that a journey needn't fill in the form.
 * `handIn` builds one header and one record for each traveller from layers, in which the later one
 * wins: the sample declaration, values for this call, `common`, and the traveller's own fields. A
 * journey therefore names just the fields it is about.
 */
import { writeRecords } from '../storage/testing/writeRecords';
import { FRANCE, profile } from './arrivalRoad';
import type { Operator } from './fixtures';

/**
 * Fields that aren't listed here keep the values of France.
 */
const THAILAND = { ...FRANCE, key: 'THA', alpha_3_code: 'THA', en_short_name: 'Thailand', en_nationality: 'Thai', kh_short_name: 'ថៃ' };
const YES = { key: 1, text: 'Yes', text_kh: 'បាទ/ចាស', textTrans: 'Yes' };
const NO = { key: 0, text: 'No', text_kh: 'ទេ', textTrans: 'No' };
const YES_OR_NO = { key: 1, text: 'Yes or no' };

/** What a traveller has declared, as the app stores it. */
const declaration = {
  ...profile,
  travelPurpose: 'Holiday',
  travelPurposeOption: { key: 'holiday', name_en: 'Holiday', name_kh: 'វិស្សមកាល', order: 1 },
  modeOfTravel: 'AIR',
  typeOfAirTransport: { key: 'COMMERCIAL', text: 'Commercial' },
  carrierCode: { id: 17, name: 'Air France', iata: 'AF', icao: 'AFR' },
  flightNumber: 'AF172',
  accommodationType: { key: 'HOTEL', text: 'Hotel' },
  hotelName: 'Riverside Hotel',
  hotelNumber: '23 456 789',
  lastCity: THAILAND,
  nextCity: FRANCE,
  countriesIn14Days: [THAILAND, FRANCE],
  declarationAnswers: [
    {
      questionKey: 'symptoms',
      question: '<p>Do you have a fever, a cough, a rash, diarrhoea or difficulty in breathing?</p>',
      question_kh: '<p>តើអ្នកមានគ្រុនក្ដៅ ក្អក ឬពិបាកដកដង្ហើមទេ?</p>',
      question_type: YES_OR_NO,
      answer: YES,
      yes: {
        question: '<p>Which symptoms, and since when?</p>',
        question_kh: '<p>រោគសញ្ញាអ្វីខ្លះ?</p>',
        question_type: { key: 2, text: 'Text' },
        answer: 'A cough since Monday',
      },
      no: null,
    },
  ],
  confirmDeclaration: true,
  overLimitMoney: NO,
  haveGoodToDeclare: YES,
  goodDeclarations: [
    {
      description: 'Camera',
      quantity: 1,
      weight: 2,
      unit: { key: 'kg', text: 'kg', code: 'KGM' },
      price: 1800,
      currency: { key: 'usd', name: 'US Dollar', code: 'USD' },
    },
  ],
  visaOption: { key: 'VISA_EXEMPTION', code: 'EXEMPTION', text: 'Visa exemption (Free visa)', order: 1 },
};

const DAY = 86_400_000;
/**
 * Packs the local calendar day into a number that sorts by date. For 9 March 2025 that is 20250000
 * + 300 + 9 = 20250309; the month needs the 1 because `getMonth` starts at 0.
 */
const dayKey = (date: Date) => date.getFullYear() * 10_000 + (date.getMonth() + 1) * 100 + date.getDate();

/** Puts a declaration for an arrival tomorrow on the server. Several travellers make a group, which the first traveller leads. */
export async function handIn(
  operator: Operator,
  account: string,
  headerKey: string,
  travellers: readonly ({ key: string } & Record<string, unknown>)[],
  common: Record<string, unknown> = {},
) {
  const arrival = new Date(Date.now() + DAY);
  // `common` comes last and replaces the defaults, but nothing is computed from it. Whoever passes
  // another `dateOfArrival` must also pass `dateArrivalKey`, and the departure stays ten days from
  // now. Deleted travellers count towards a group too.
  const shared = {
    ...declaration,
    headerKey,
    type: travellers.length > 1 ? { key: 1, name: 'group' } : { key: 2, name: 'individual' },
    groupName: 'Martin family',
    created_by: account,
    created_at: new Date(),
    dateOfArrival: arrival,
    dateArrivalKey: dayKey(arrival),
    dateDoreduruDeparture: new Date(arrival.getTime() + 9 * DAY),
    ...common,
  };
  const [leader] = travellers;
  // The leader's key is the `profile_key` if there is one, otherwise the key of the record. An
  // empty list of travellers leaves the plain profile without a key.
  const groupLeader = { ...profile, ...leader, key: leader?.profile_key ?? leader?.key };
  const header = { ...shared, key: headerKey, isHeader: true, groupLeader };
  // The header and the travellers are stored side by side under their own keys, so a traveller's
  // key must differ from `headerKey`.
  await writeRecords(operator.url, 'cam_arrival_movement', [header, ...travellers.map((own) => ({ ...shared, isHeader: false, ...own }))]);
}
