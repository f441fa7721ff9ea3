import type { Point } from '@/shared/utilities/distance';
import { windowSize } from '../screen/windowSize';

const { width, height } = windowSize();

/** The middle of the capital, which maps show to people who are abroad. */
export const CAPITAL: Point = { latitude: 11.5668645, longitude: 104.9136151 };

/** Whether a place is in the country or close to its borders, from where the nearest place may be on the other side. */
export const isInCountry = ({ latitude, longitude }: Point): boolean => latitude > 9.5 && latitude < 15 && longitude > 102 && longitude < 108;

/** The region that the map of tourist sights shows at first: the whole country, in the proportions of the window. */
export const INITIAL_REGION = {
  ...CAPITAL,
  latitudeDelta: 11,
  longitudeDelta: (11 * width) / height,
};
