/*
 * Turns a compact table of foreign cities into full records with a key, position, country details
 * and search terms. The table is grouped by country key; each group is split into entries, and
 * each entry is parsed into a name and two numbers. All of this runs once on import, so an unknown
 * country or a malformed entry stops the module from loading.
 */
import { countries } from '../countries';
import { published, searchTerms } from '../records';

/** Cities abroad from which travellers come and to which they go on: name, latitude, longitude. */
const CITIES: Record<string, string> = {
  ARE: 'Abu Dhabi 24.5 54.4; Dubai 25.2 55.3',
  ARG: 'Buenos Aires -34.6 -58.4',
  AUS: 'Adelaide -34.9 138.6; Brisbane -27.5 153.0; Cairns -16.9 145.8; Darwin -12.5 130.8; Melbourne -37.8 145.0; Perth -31.9 115.9; Sydney -33.9 151.2',
  AUT: 'Vienna 48.2 16.4',
  BEL: 'Brussels 50.9 4.4',
  BGD: 'Chittagong 22.4 91.8; Dhaka 23.8 90.4',
  BRA: 'Rio de Janeiro -22.9 -43.2; São Paulo -23.6 -46.6',
  BRN: 'Bandar Seri Begawan 4.9 114.9',
  BTN: 'Paro 27.4 89.4',
  CAN: 'Calgary 51.0 -114.1; Montreal 45.5 -73.6; Toronto 43.7 -79.4; Vancouver 49.3 -123.1',
  CHE: 'Geneva 46.2 6.1; Zurich 47.4 8.5',
  CHL: 'Santiago -33.4 -70.7',
  CHN: `Beijing 39.9 116.4; Changsha 28.2 112.9; Chengdu 30.7 104.1; Chongqing 29.6 106.6; Guangzhou 23.1 113.3; Guiyang 26.6 106.7; Haikou 20.0 110.3;
    Hangzhou 30.3 120.2; Kunming 25.0 102.7; Nanjing 32.1 118.8; Nanning 22.8 108.3; Sanya 18.3 109.5; Shanghai 31.2 121.5; Shenzhen 22.5 114.1; Wuhan 30.6 114.3;
    Xi'an 34.3 108.9; Xiamen 24.5 118.1; Zhengzhou 34.8 113.6`,
  COL: 'Bogotá 4.7 -74.1',
  CZE: 'Prague 50.1 14.4',
  DEU: 'Berlin 52.5 13.4; Düsseldorf 51.2 6.8; Frankfurt 50.1 8.7; Hamburg 53.6 10.0; Munich 48.1 11.6',
  DNK: 'Copenhagen 55.7 12.6',
  EGY: 'Cairo 30.0 31.2',
  ESP: 'Barcelona 41.4 2.2; Madrid 40.4 -3.7',
  ETH: 'Addis Ababa 9.0 38.7',
  FIN: 'Helsinki 60.2 24.9',
  FRA: 'Lyon 45.8 4.8; Marseille 43.3 5.4; Nice 43.7 7.3; Paris 48.9 2.4',
  GBR: 'Birmingham 52.5 -1.9; Edinburgh 55.9 -3.2; London 51.5 -0.1; Manchester 53.5 -2.2',
  GRC: 'Athens 38.0 23.7',
  HKG: 'Hong Kong 22.3 114.2',
  HUN: 'Budapest 47.5 19.0',
  IDN: 'Denpasar -8.7 115.2; Jakarta -6.2 106.8; Medan 3.6 98.7; Surabaya -7.3 112.7',
  IND: 'Bengaluru 13.0 77.6; Chennai 13.1 80.3; Delhi 28.6 77.2; Hyderabad 17.4 78.5; Kolkata 22.6 88.4; Mumbai 19.1 72.9',
  IRL: 'Dublin 53.3 -6.3',
  ISR: 'Tel Aviv 32.1 34.8',
  ITA: 'Milan 45.5 9.2; Rome 41.9 12.5; Venice 45.4 12.3',
  JPN: 'Fukuoka 33.6 130.4; Nagoya 35.2 136.9; Osaka 34.7 135.5; Sapporo 43.1 141.4; Tokyo 35.7 139.7',
  KAZ: 'Almaty 43.2 76.9',
  KEN: 'Nairobi -1.3 36.8',
  KOR: 'Busan 35.2 129.1; Daegu 35.9 128.6; Seoul 37.6 127.0',
  KWT: 'Kuwait City 29.4 48.0',
  LAO: 'Luang Prabang 19.9 102.1; Pakse 15.1 105.8; Vientiane 18.0 102.6',
  LKA: 'Colombo 6.9 79.9',
  MAC: 'Macau 22.2 113.5',
  MEX: 'Cancún 21.2 -86.9; Mexico City 19.4 -99.1',
  MMR: 'Mandalay 22.0 96.1; Yangon 16.8 96.2',
  MNG: 'Ulaanbaatar 47.9 106.9',
  MYS: 'George Town 5.4 100.3; Johor Bahru 1.5 103.7; Kota Kinabalu 6.0 116.1; Kuala Lumpur 3.1 101.7',
  NLD: 'Amsterdam 52.4 4.9',
  NOR: 'Oslo 59.9 10.8',
  NPL: 'Kathmandu 27.7 85.3',
  NZL: 'Auckland -36.8 174.8; Christchurch -43.5 172.6; Wellington -41.3 174.8',
  OMN: 'Muscat 23.6 58.4',
  PAK: 'Islamabad 33.7 73.1; Karachi 24.9 67.0; Lahore 31.5 74.3',
  PER: 'Lima -12.0 -77.0',
  PHL: 'Cebu 10.3 123.9; Clark 15.2 120.6; Manila 14.6 121.0',
  POL: 'Warsaw 52.2 21.0',
  PRT: 'Lisbon 38.7 -9.1',
  QAT: 'Doha 25.3 51.5',
  RUS: 'Moscow 55.8 37.6; Novosibirsk 55.0 82.9; Saint Petersburg 59.9 30.3; Vladivostok 43.1 131.9',
  SAU: 'Jeddah 21.5 39.2; Riyadh 24.7 46.7',
  SGP: 'Singapore 1.4 103.8',
  SWE: 'Stockholm 59.3 18.1',
  THA: `Bangkok 13.8 100.5; Chiang Mai 18.8 99.0; Hat Yai 7.0 100.5; Koh Samui 9.5 100.0; Krabi 8.1 98.9; Pattaya 12.9 100.9; Phuket 7.9 98.4; Trat 12.2 102.5;
    Ubon Ratchathani 15.2 104.9`,
  TUR: 'Ankara 39.9 32.9; Istanbul 41.0 29.0',
  TWN: 'Kaohsiung 22.6 120.3; Taichung 24.1 120.7; Taipei 25.0 121.6',
  UKR: 'Kyiv 50.5 30.5',
  USA: `Atlanta 33.7 -84.4; Boston 42.4 -71.1; Chicago 41.9 -87.6; Dallas 32.8 -96.8; Denver 39.7 -105.0; Honolulu 21.3 -157.9; Houston 29.8 -95.4;
    Los Angeles 34.1 -118.2; Miami 25.8 -80.2; New York 40.7 -74.0; San Francisco 37.8 -122.4; Seattle 47.6 -122.3; Washington 38.9 -77.0`,
  UZB: 'Tashkent 41.3 69.2',
  VNM: `Can Tho 10.0 105.8; Chau Doc 10.7 105.1; Da Nang 16.1 108.2; Ha Tien 10.4 104.5; Hai Phong 20.9 106.7; Hanoi 21.0 105.8; Ho Chi Minh City 10.8 106.7;
    Nha Trang 12.2 109.2; Phu Quoc 10.2 104.0`,
  ZAF: 'Cape Town -33.9 18.4; Johannesburg -26.2 28.0',
};

/** The part of a country's record that the records of its cities repeat. */
function countryOf(key: string) {
  // Matches on the country's key field, so the table's keys must equal those keys exactly.
  // Throwing here names the bad key, instead of leaving cities without a country.
  const country = countries.find((candidate) => candidate.key === key);
  if (!country) throw new Error(`There is no country ${key}`);
  // Fields are picked by name, so anything else in the country's record stays out of the city
  // records; a new shared field has to be added both here and in the returned object.
  const { en_short_name, kh_short_name, alpha_2_code, alpha_3_code, num_code, en_nationality, kh_nationality } = country;
  return { key, en_short_name, kh_short_name, en_nationality, kh_nationality, alpha_2_code, alpha_3_code, num_code };
}

/**
 * Flattening gives one list of cities across all countries, in table order, before it is handed
 * on.
 */
export const cities = published(
  Object.entries(CITIES).flatMap(([countryKey, list]) => {
    // Looked up once per country, so the records built below for its cities all refer to the same
    // object.
    const country = countryOf(countryKey);
    // The semicolon only separates entries. One at the end of a list would leave an empty entry,
    // which fails to parse below.
    return list.split(';').map((entry) => {
      // The greedy first group takes everything except the last two words, so names may contain
      // spaces: Rio de Janeiro -22.9 -43.2 splits correctly. The outer whitespace patterns absorb
      // the line breaks and indentation of the longer lists. Without a match the result is null,
      // and destructuring it throws.
      const [, city, latitude, longitude] = /^\s*(.+) (\S+) (\S+)\s*$/.exec(entry)!;
      // Each run of characters other than letters becomes one hyphen, and accented letters
      // survive: Xi'an gives CHN-xi-an and São Paulo gives BRA-são-paulo. The country prefix keeps
      // equal names in different countries apart, but two within one country would share a key.
      // Renaming a city changes its key. A coordinate that is not numeric would become NaN without
      // an error.
      return {
        key: `${countryKey}-${city.toLowerCase().replace(/[^\p{L}]+/gu, '-')}`,
        city,
        country,
        lat: Number(latitude),
        lng: Number(longitude),
        keywords: searchTerms(city, country.en_short_name),
      };
    });
  }),
);
