/*
 * Builds the ports of entry: airports written out in full, then land checkpoints and harbours
 * whose names are composed from templates. Every entry passes through port(), which gives it the
 * stored fields, the names in each language and the search terms; crossings get there by way of
 * crossing(). The codes of the airports are exported as well, for the settings that list the ports
 * where cash is accepted.
 */
import { published, searchTerms, table, textFields, type SeedRecord, type Texts } from './records';

/** The app asks for ports of entry by this one key, whether people come by air, land or sea. So every port that accepts the declaration has it. */
const travel_mode = { key: 'PuYSvyowYcghwzgzzFvk', text: 'AIR, LAND, SEA' };

interface Port {
  /** The list is sorted by the keys, capitals first. Without a key the port's code is used. */
  key?: string;
  code: string;
  /**
   * Key of a province without a leading zero. It is stored as it stands, without a lookup; the
   * seed test checks that the province exists.
   */
  province: string;
  names: Texts;
}

/**
 * No airport sets a key, so each code is also the record's key.
 */
const airports: Port[] = [
  {
    code: 'PNH',
    province: '12',
    names: {
      en: 'Phnom Penh International Airport',
      kh: 'អាកាសយានដ្ឋានអន្តរជាតិភ្នំពេញ',
      ch: '金边国际机场',
      japan: 'プノンペン国際空港',
      korea: '프놈펜 국제공항',
      thai: 'ท่าอากาศยานนานาชาติพนมเปญ',
      viet: 'Sân bay quốc tế Phnôm Pênh',
      fr: 'Aéroport international de Phnom Penh',
      es: 'Aeropuerto Internacional de Phnom Penh',
    },
  },
  {
    code: 'SAI',
    province: '17',
    names: {
      en: 'Siem Reap International Airport',
      kh: 'អាកាសយានដ្ឋានអន្តរជាតិសៀមរាប',
      ch: '暹粒国际机场',
      japan: 'シェムリアップ国際空港',
      korea: '시엠레아프 국제공항',
      thai: 'ท่าอากาศยานนานาชาติเสียมราฐ',
      viet: 'Sân bay quốc tế Xiêm Riệp',
      fr: 'Aéroport international de Siem Reap',
      es: 'Aeropuerto Internacional de Siem Reap',
    },
  },
  {
    code: 'KOS',
    province: '18',
    names: {
      en: 'Sihanoukville International Airport',
      kh: 'អាកាសយានដ្ឋានអន្តរជាតិព្រះសីហនុ',
      ch: '西哈努克国际机场',
      japan: 'シアヌークビル国際空港',
      korea: '시아누크빌 국제공항',
      thai: 'ท่าอากาศยานนานาชาติสีหนุวิลล์',
      viet: 'Sân bay quốc tế Sihanoukville',
      fr: 'Aéroport international de Sihanoukville',
      es: 'Aeropuerto Internacional de Sihanoukville',
    },
  },
];

/** All languages but Khmer name a border town as its own signs do for foreigners. */
const checkpoint = (name: string, khmerName: string): Texts => ({
  en: `${name} International Checkpoint`,
  kh: `ច្រកទ្វារអន្តរជាតិ${khmerName}`,
  ch: `${name}国际口岸`,
  japan: `${name}国際国境検問所`,
  korea: `${name} 국제 국경검문소`,
  thai: `ด่านพรมแดนสากล ${name}`,
  viet: `Cửa khẩu quốc tế ${name}`,
  fr: `Poste-frontière international de ${name}`,
  es: `Paso fronterizo internacional de ${name}`,
});

/**
 * Has the same parameters and result as checkpoint, so that crossing() can take either of them.
 */
const harbour = (name: string, khmerName: string): Texts => ({
  en: `${name} Port`,
  kh: `កំពង់ផែ${khmerName}`,
  ch: `${name}港`,
  japan: `${name}港`,
  korea: `${name}항`,
  thai: `ท่าเรือ ${name}`,
  viet: `Cảng ${name}`,
  fr: `Port de ${name}`,
  es: `Puerto de ${name}`,
});

/**
 * Fixes the order of the cells for both tables below. With `as const` the names stay literal
 * types, so row.khmerName is checked by the compiler.
 */
const COLUMNS = ['code', 'name', 'khmerName', 'province'] as const;

const checkpoints = table(
  COLUMNS,
  `
  L-POI | Poipet          | ប៉ោយប៉ែត       | 1
  L-STB | Stung Bot       | ស្ទឹងបត់         | 1
  L-BAV | Bavet           | បាវិត           | 20
  L-CHY | Cham Yeam       | ចាំយាម          | 9
  L-OSM | O Smach         | អូរស្មាច់         | 22
  L-CHO | Choam           | ជាំ             | 22
  L-PRU | Prum            | ព្រំ             | 24
  L-DAU | Daung           | ដូង            | 2
  L-TKR | Trapeang Kriel  | ត្រពាំងក្រៀល     | 19
  L-PRC | Preaek Chak     | ព្រែកចាក         | 7
  L-PDE | Phnom Den       | ភ្នំដិន           | 21
  L-TPH | Trapeang Phlong | ត្រពាំងផ្លុង       | 25
  L-TSR | Trapeang Sre    | ត្រពាំងស្រែ       | 10
  L-OYA | Ou Ya Dav       | អូរយ៉ាដាវ        | 16
  L-KAS | Kaam Samnar     | ក្អមសំណ          | 8
  `,
);

const harbours = table(
  COLUMNS,
  `
  S-SHV | Sihanoukville | ព្រះសីហនុ | 18
  S-PNH | Phnom Penh    | ភ្នំពេញ   | 12
  S-KPT | Kampot        | កំពត    | 7
  S-KEP | Kep           | កែប     | 23
  S-KKG | Koh Kong      | កោះកុង   | 9
  `,
);

/**
 * The default for key works because code is destructured before it. Every name and the code feed
 * the search terms, and a word also starts after a hyphen: L-POI is found by "L-P" as well as by
 * "POI". All records share the one travel_mode object.
 */
const port = ({ code, key = code, province, names }: Port) => ({
  key,
  code,
  name: names.kh,
  ...textFields('name', names),
  travel_mode,
  province: { key: province },
  keywords: searchTerms(...Object.values(names), code),
});

/**
 * The settings use these codes as keys of ports. An airport given a key of its own would no longer
 * be found by its code.
 */
export const INTERNATIONAL_AIRPORTS = airports.map(({ code }) => code);

/** The key in small letters puts a crossing below the airports, where most people arrive. */
const crossing = (row: Record<(typeof COLUMNS)[number], string>, names: typeof harbour) =>
  port({ code: row.code, key: row.code.toLowerCase(), province: row.province, names: names(row.name, row.khmerName) });

/**
 * The position in this list becomes the `order`: airports 1 to 3, checkpoints 4 to 18, harbours 19
 * to 23.
 */
export const ports = published<SeedRecord>([
  ...airports.map(port),
  ...checkpoints.map((row) => crossing(row, checkpoint)),
  ...harbours.map((row) => crossing(row, harbour)),
]);
