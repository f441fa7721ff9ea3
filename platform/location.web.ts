import type { LocationPermission, Position } from './location.types';

export type { LocationPermission, Position } from './location.types';

export async function readLocationPermission(): Promise<LocationPermission> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return state === 'prompt' ? 'undetermined' : state;
}

/** The browser asks by itself. */
export const readPosition = (): Promise<Position> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      ({ message }) => reject(new Error(message)),
    );
  });

/** A browser asks only when a position is wanted, so this asks for one. */
export async function requestLocationPermission(): Promise<LocationPermission> {
  if ((await readLocationPermission()) === 'undetermined') await readPosition().catch(() => {});
  return readLocationPermission();
}
