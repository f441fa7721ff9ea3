import { toNumber } from '@/shared/utilities/numbers';
import type { Cloud } from './cloud';

/** A position as the cloud stores it; a missing coordinate counts as 0. */
export const getGeoPoint = ({ GeoPoint }: Cloud, latitude: unknown, longitude: unknown) => new GeoPoint(toNumber(latitude), toNumber(longitude));
