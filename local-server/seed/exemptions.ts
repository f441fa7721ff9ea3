import { DAY, type TimeUnit } from './timeUnits';
import { published } from './records';

const SHORT_STAY = 14;
const ASEAN_STAY = 30;

/** Countries whose ordinary passports need no visa, with the days of stay: members of ASEAN, and countries with an agreement. */
const ORDINARY: Record<string, number> = {
  BRN: SHORT_STAY,
  MMR: SHORT_STAY,
  IDN: ASEAN_STAY,
  LAO: ASEAN_STAY,
  MYS: ASEAN_STAY,
  PHL: 21,
  SGP: ASEAN_STAY,
  THA: SHORT_STAY,
  TLS: ASEAN_STAY,
  VNM: ASEAN_STAY,
  SYC: SHORT_STAY,
};

/** Countries whose diplomats and officials on a mission need no visa, by agreement. */
const ON_MISSION = [
  ...Object.keys(ORDINARY),
  'BGD',
  'BLR',
  'BRA',
  'BGR',
  'CHN',
  'CUB',
  'ECU',
  'HUN',
  'IND',
  'IRN',
  'JPN',
  'KAZ',
  'KOR',
  'KWT',
  'MNG',
  'MAR',
  'PAK',
  'PER',
  'POL',
  'QAT',
  'RUS',
  'SRB',
  'SVK',
  'LKA',
  'CHE',
  'TUR',
  'ARE',
  'GEO',
];

export const exemptedDays = {
  ordinary: (country: string) => ORDINARY[country] ?? 0,
  onMission: (country: string) => (ON_MISSION.includes(country) ? 30 : 0),
};

const exemption = (country: string, passportType: string, days: number) => ({
  key: `${country}-${passportType}`,
  nationality: { key: country },
  type: { key: passportType },
  limit_duration_of_stay: days,
  limit_duration_of_stay_type: DAY satisfies TimeUnit,
});

/** Who may enter without a visa, and for how long: one record for each nationality and type of passport. */
export const exemptions = published([
  ...Object.entries(ORDINARY).map(([country, days]) => exemption(country, 'ordinary', days)),
  ...ON_MISSION.flatMap((country) => ['diplomatic', 'official'].map((type) => exemption(country, type, exemptedDays.onMission(country)))),
]);
