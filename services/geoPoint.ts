import { toNumber } from '@/shared/utilities/numbers';
import type { Cloud } from './cloud';

/** The point type of stored positions; a missing value counts as 0. */
export const getGeoPoint = ({ GeoPoint }: Cloud, latitude: unknown, longitude: unknown) => new GeoPoint(toNumber(latitude), toNumber(longitude));
