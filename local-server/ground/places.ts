import { attractions } from '../seed/attractions';
import { provinces } from '../seed/places/provinces';
import { stations } from '../seed/stations/stations';
import { type Line, lineOf, type Point, project } from './lines';

type Look = 'town' | 'sight' | 'quarter';

interface Place {
  name: string;
  at: Point;
  look: Look;
}

const WIDTH_OF_SIGN = 8;
const HEIGHT = 18;

const CAPITAL = 'Phnom Penh';

// The capital stands first, because the first names are shown where there isn't room for all.
const towns = [...provinces]
  .sort((first, second) => Number(second.en_name === CAPITAL) - Number(first.en_name === CAPITAL))
  .map(({ en_name, geoPoint }): Place => ({ name: en_name, at: project(geoPoint.latitude, geoPoint.longitude), look: 'town' }));
const sights = attractions.map(({ name, at }): Place => ({ name, at: project(...at), look: 'sight' }));
const quarters = stations.flatMap(({ commune, latitude, longitude }): Place[] =>
  commune ? [{ name: commune.en_name, at: project(latitude, longitude), look: 'quarter' }] : [],
);

const placesAt = (zoom: number) => (zoom < 10 ? towns : zoom < 13 ? [...towns, ...sights] : [...sights, ...quarters]);

const chosen = new Map<number, Place[]>();

/** The names that have room at a zoom level. They are chosen for the whole map, so that neighbouring tiles show the same names. */
export function namesAt(zoom: number): Place[] {
  const known = chosen.get(zoom);
  if (known) return known;
  const scale = 256 * 2 ** zoom;
  const collide = (first: Place, second: Place) =>
    Math.abs(first.at[1] - second.at[1]) * scale < HEIGHT &&
    Math.abs(first.at[0] - second.at[0]) * scale < ((first.name.length + second.name.length) * WIDTH_OF_SIGN) / 2;
  const names: Place[] = [];
  for (const place of placesAt(zoom)) if (!names.some((other) => collide(place, other))) names.push(place);
  chosen.set(zoom, names);
  return names;
}

/** In degrees from the middle of a town. Stations that are further away stand in villages. */
const TOWN_SIZE = 0.06;

/** The area of each town: an outline through its stations, sorted by their direction from the town's middle. */
export const townAreas: Line[] = provinces.map(({ key, geoPoint }) => {
  const near = stations.filter(
    ({ province, latitude, longitude }) => province.key === key && Math.hypot(latitude - geoPoint.latitude, longitude - geoPoint.longitude) < TOWN_SIZE,
  );
  const angle = ({ latitude, longitude }: (typeof near)[number]) => Math.atan2(latitude - geoPoint.latitude, longitude - geoPoint.longitude);
  return lineOf(near.sort((first, second) => angle(first) - angle(second)).map(({ latitude, longitude }) => project(latitude, longitude)));
});
