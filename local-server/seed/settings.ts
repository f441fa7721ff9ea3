import { INTERNATIONAL_AIRPORTS } from './ports';
import type { SeedRecord } from './records';

/** The settings that the operator can change at any time. A flag that is missing here is off. */
const configuration = {
  inactiveTimer: 60_000,
  homeScreenMessage: true,
  expiration_minimum: 3,
  expiration_validation: true,
  passportExpirationMonth: 6,
  /** Devices with these network addresses stand at an airport's counter. */
  airport_ip: ['203.0.113.10'],
  visa_multi_entries: ['CHN', 'DEU', 'FRA', 'GBR', 'JPN', 'KOR', 'USA'],
  /** Cash is hidden, except for people from countries where paying online is hard, at the ports with a cashier. */
  hide_payment_options: ['CASH'],
  port_allow_payment_cash: INTERNATIONAL_AIRPORTS,
  country_allow_payment_cash: ['BGD', 'IND', 'NPL', 'PAK'],
  termsAndConditions: '/terms',
  visa_term_conditions: '/visa-terms',
  showVisaPrice: true,
  eVisaZezodeLink: '/tickets',
  eVisaZezodePrices: ['1 day: 37 USD', '3 days: 62 USD', '7 days: 72 USD'],
};

export const settings: SeedRecord[] = [
  { key: 'eform', ...configuration },
  { key: 'e_arrival', ...configuration },
  /** The counter of the application numbers: the next number, and the month to which it belongs. */
  { key: 'general', payment_application_month_key: '01', payment_application_number: 1 },
];

const versions = {
  ios_version: '1.0.0',
  ios_new_version: '1.0.0',
  android_version: '1.0.0',
  android_new_version: '1.0.0',
  app_store: 'https://apps.example/orvanta',
  play_store: 'https://play.example/orvanta',
  forceUpdate: false,
  /** Key of the directions service. */
  GOOGLE_API: 'local',
};

export const systemApplications: SeedRecord[] = [
  { key: 'e_arrival', ...versions },
  { key: 'e_arrival_counter', ...versions },
];
