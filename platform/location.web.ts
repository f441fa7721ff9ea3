import type { LocationPermission, Position } from './location.types';

export type { LocationPermission, Position } from './location.types';

/** Reads the permission without asking the person. */
export async function readLocationPermission(): Promise<LocationPermission> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return state === 'prompt' ? 'undetermined' : state;
}

/** In milliseconds: a known position may be this old. A device that doesn't move gives no newer one, and the caller would wait in vain. */
const RECENT = 300_000;

/** The browser itself asks the person for the permission. */
export const readPosition = (): Promise<Position> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      ({ message }) => reject(new Error(message)),
      { maximumAge: RECENT },
    );
  });

/** A browser asks the person only when a page reads the position, so this reads the position. */
export async function requestLocationPermission(): Promise<LocationPermission> {
  if ((await readLocationPermission()) === 'undetermined') await readPosition().catch(() => {});
  return readLocationPermission();
}
