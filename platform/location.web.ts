import type { LocationPermission, Position } from './location.types';

export type { LocationPermission, Position } from './location.types';

/** What the person has answered so far; it asks nobody. */
export async function readLocationPermission(): Promise<LocationPermission> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return state === 'prompt' ? 'undetermined' : state;
}

/** In milliseconds. A device at rest gives no newer position, and whoever wants one would wait for it. */
const RECENT = 300_000;

/** The browser asks by itself. */
export const readPosition = (): Promise<Position> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      ({ message }) => reject(new Error(message)),
      { maximumAge: RECENT },
    );
  });

/** A browser asks only when a position is wanted, so this asks for one. */
export async function requestLocationPermission(): Promise<LocationPermission> {
  if ((await readLocationPermission()) === 'undetermined') await readPosition().catch(() => {});
  return readLocationPermission();
}
