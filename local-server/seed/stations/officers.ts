/*
 * Invents the staff of every station from two lists of names and a table of posts per station
 * type. Names and telephone numbers follow from the station's place in the list, so the same seed
 * gives the same people each time, and reordering the stations reassigns them.
 */
import { STATION_TYPES } from '@/shared/domain/stations/stationKinds';
import { published } from '../records';
import { stations, UNUSED_PREFIX } from './stations';

/**
 * With 14 family names and 13 given names, which share no divisor, a full name repeats only after
 * 182 persons.
 */
const FAMILY_NAMES = ['Sok', 'Chan', 'Keo', 'Heng', 'Ly', 'Prak', 'Sam', 'Meas', 'Nhem', 'Oum', 'Pich', 'Ros', 'Tep', 'Yim'];
const GIVEN_NAMES = ['Bopha', 'Chenda', 'Dara', 'Kosal', 'Malis', 'Narin', 'Phalla', 'Rithy', 'Sophea', 'Thida', 'Veasna', 'Vuthy', 'Sreymom'];

interface Post {
  role: string;
  position: string;
}

/**
 * A station type without an entry here would make the list below throw.
 */
const ON_DUTY: Record<number, Post[]> = {
  [STATION_TYPES.police.key]: [
    { role: 'Major', position: 'Station chief' },
    { role: 'Captain', position: 'Deputy chief' },
    { role: 'Lieutenant', position: 'Officer on duty' },
  ],
  [STATION_TYPES.hospital.key]: [
    { role: 'Dr', position: 'Emergency doctor' },
    { role: 'Nurse', position: 'Ambulance desk' },
  ],
  [STATION_TYPES.fire_fighter.key]: [
    { role: 'Captain', position: 'Shift leader' },
    { role: 'Lieutenant', position: 'Officer on duty' },
  ],
};

/** The people on duty at each station, the highest position first. All of them are made up. */
export const officers = published(
  stations.flatMap((station, stationIndex) =>
    ON_DUTY[station.type.key].map(({ role, position }, index) => {
      // The factor 3 is the largest number of posts per type; a fourth post would overlap with the
      // next station. Station index 4, second post, gives person 13: Yim Bopha, 020 200 013.
      const person = stationIndex * 3 + index;
      return {
        key: `${station.key}-${index + 1}`,
        police_stations_key: station.key,
        name: `${FAMILY_NAMES[person % FAMILY_NAMES.length]} ${GIVEN_NAMES[person % GIVEN_NAMES.length]}`,
        police_role: { name: role },
        position: { id: index + 1, name: position },
        phone_line: `${UNUSED_PREFIX} 200 ${String(person).padStart(3, '0')}`,
      };
    }),
  ),
);
