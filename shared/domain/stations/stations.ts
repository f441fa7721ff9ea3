import { langT, type LanguageCode } from '@/shared/i18n/languages';
import type { PoliceStation } from '../records/places';
import type { Stored } from '../records/values';
import { STATION_LEVELS, STATION_TYPES } from './stationKinds';
import { isOneOf } from '../statuses/statuses';

type Names = Stored<{ name: string; en_name: string }>;

/** The fields of a police, fire or hospital station that its title and its logo need. */
export type TitledStation = Pick<PoliceStation, 'description' | 'type' | 'station_type_key' | 'village' | 'commune' | 'district' | 'province'>;

/** The name of a kind, a level or a place. Khmer has the plain name; every other language gets the English name. */
export const nameIn = (language: LanguageCode, names: Names | null | undefined) => (language === langT.kh ? names?.name : names?.en_name) || '';

const FIRE_STATION: Names = { name: 'ស្ថា\u200bនី\u200bយ៏\u200bអគ្គីភ័យ', en_name: 'Fire Station' };

/** The name of a police station's level. */
function getStationLevel(levelKey: number | null | undefined, language: LanguageCode): string {
  const level = Object.values(STATION_LEVELS).find(({ key }) => key === levelKey) ?? STATION_LEVELS.post;
  return nameIn(language, level);
}

/** The station's own title. Without a title, the kind of station and the smallest place that the record names. */
export function getStationTitle(station: TitledStation | null | undefined, language: LanguageCode): string {
  const { description, type, station_type_key, village, commune, district, province } = station ?? {};
  if (description) return description;

  const place = [village, commune, district, province].map((names) => nameIn(language, names)).find(Boolean) ?? '';
  if (isOneOf(type, STATION_TYPES.police)) return `${getStationLevel(station_type_key, language)}\u200b ${place}`;
  const kind = isOneOf(type, STATION_TYPES.hospital) ? STATION_TYPES.hospital : FIRE_STATION;
  return `${nameIn(language, kind)} ${place}`;
}

/** The name of the picture in the registry for a station that has no picture of its own. */
export function renderLogo(station: TitledStation): 'BRASK' | 'HOSPITAL_LOGO' | 'FIRE_FIGHTER_LOGO' {
  if (isOneOf(station.type, STATION_TYPES.police)) return 'BRASK';
  return isOneOf(station.type, STATION_TYPES.hospital) ? 'HOSPITAL_LOGO' : 'FIRE_FIGHTER_LOGO';
}
