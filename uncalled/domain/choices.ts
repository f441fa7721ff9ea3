import type { Gender } from '@/shared/domain/forms/formChoices';
import { STATION_TYPES } from '@/shared/domain/stations/stationKinds';
import type { TextKey } from '@/shared/i18n/texts/en';

/** The rows of the menu for editing. */
export const EDIT_OPTIONS_TRANSLATE = ['Edit', 'Delete', 'cancel'] as const satisfies readonly TextKey[];

/** The kinds of stations that have their own marker on the map. */
export const REPORT_TYPE = { police: { key: STATION_TYPES.police.key } } as const;

export const REPORT_TYPE_HOSPITAL = { hospital: { key: STATION_TYPES.hospital.key } } as const;

/** The rows of the list for choosing how somebody travels. The last row closes the list and is never stored. */
export const MODE_OF_TRAVEL = ['AIR', 'LAND', 'SEA', 'Cancel'] as const satisfies readonly TextKey[];

/** The genders that the declaration of a single traveller offers. */
export const ARRIVAL_GENDER_ARRAY = [
  { key: 1, text: 'ប្រុស', en_name: 'Male' },
  { key: 0, text: 'ស្រី', en_name: 'Female' },
] as const satisfies readonly (Gender & { en_name: TextKey })[];

/** The kinds of document that offices exchange. */
export const DOCUMENT_TYPE_OBJECT = { REPORT: { key: 4 } } as const;
