import { logFailure } from '@/platform/logFailure';
import { settings } from '@/platform/settings';
import { toNumber } from '@/shared/utilities/numbers';
import type { Cloud } from './cloud';

/** The point type of stored positions; a missing value counts as 0. */
export const getGeoPoint = ({ GeoPoint }: Cloud, latitude: unknown, longitude: unknown) => new GeoPoint(toNumber(latitude), toNumber(longitude));

/** What the geocoding service knows of a place, as it answers; null when it doesn't. */
export async function getCurrentLocation(latitude: number, longitude: number): Promise<unknown> {
  const query = new URLSearchParams({ lat: String(latitude), lon: String(longitude), format: 'jsonv2', 'accept-language': 'en' });
  try {
    const answer = await fetch(`${settings.geocodingUrl}?${query.toString()}`);
    if (!answer.ok) throw answer;
    return await answer.json();
  } catch (error) {
    logFailure('The place has no name', error);
    return null;
  }
}
