import type { GlyphName } from '../menus';

/**
 * The kinds of emergency station and the levels of a police station. The Khmer
 * names hold zero-width spaces, written \u200b, at different places in the two tables.
 */

type NameField = 'en_name' | 'kh_name' | 'ch_name' | 'japan_name' | 'korea_name' | 'thai_name' | 'viet_name' | 'fr_name' | 'es_name';

export interface StationKind extends Record<NameField, string> {
  key: number;
  /** The Khmer name. */
  name: string;
  /** A glyph of the "material" set. */
  icon: GlyphName;
}

export const STATION_TYPES = {
  police: {
    key: 3,
    name: 'ប៉ុស្តិ៍\u200bនគរបាល',
    kh_name: 'ប៉ុស្តិ៍\u200bនគរបាល',
    en_name: 'Police Station',
    ch_name: '警察局',
    japan_name: '警察署',
    korea_name: '경찰서',
    thai_name: 'สถานีตำรวจ',
    viet_name: 'Trạm cảnh sát',
    fr_name: 'Poste de police',
    es_name: 'Comisaría de policía',
    icon: 'police-badge',
  },
  hospital: {
    key: 1,
    name: 'មន្ទីរពេទ្យ',
    kh_name: 'មន្ទីរពេទ្យ',
    en_name: 'Hospital',
    ch_name: '医院',
    japan_name: '病院',
    korea_name: '병원',
    thai_name: 'โรงพยาบาล',
    viet_name: 'Bệnh viện',
    fr_name: 'Hôpital',
    es_name: 'Hospital',
    icon: 'hospital-building',
  },
  fire_fighter: {
    key: 2,
    name: 'ស្ថានីយ៍ពន្លត់អគ្គីភ័យ',
    kh_name: 'ស្ថានីយ៍ពន្លត់អគ្គីភ័យ',
    en_name: 'Fire-Fighter',
    ch_name: '消防队员',
    japan_name: '消防士',
    korea_name: '소방관',
    thai_name: 'นายดับเพลิง',
    viet_name: 'Lính cứu hỏa',
    fr_name: 'Pompier',
    es_name: 'Bombero',
    icon: 'fire-truck',
  },
} as const satisfies Record<string, StationKind>;

export const STATION_TYPES_ARRAY: readonly StationKind[] = Object.values(STATION_TYPES);

/** This number calls the police from everywhere in the country. */
export const POLICE_NUMBER = '117';

/** The emergency number for each kind of station, by the key of the kind. */
export const EMERGENCY_NUMBERS: Partial<Record<number, string>> = {
  [STATION_TYPES.police.key]: POLICE_NUMBER,
  [STATION_TYPES.hospital.key]: '119',
  [STATION_TYPES.fire_fighter.key]: '118',
};

/** Levels of a police station. */
export const STATION_LEVELS = {
  snorng_ka: { key: 3, name: 'ស្នងការ', en_name: 'Commissioner' },
  ah_thi_ka: { key: 2, name: 'អធិការ', en_name: 'Inspector' },
  post: { key: 1, name: 'ប៉ុស្តិ៍នគរបាល\u200b', en_name: 'Police Station' },
} as const;

/** How many provinces the station map reads at once. */
export const SIZES = { DATA: 20 } as const;
