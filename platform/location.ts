import { getCurrentPositionAsync, getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import type { LocationPermission, Position } from './location.types';

export type { LocationPermission, Position } from './location.types';

/** What the person has answered so far; it asks nobody. */
export const readLocationPermission = async (): Promise<LocationPermission> => (await getForegroundPermissionsAsync()).status;

/** Asks the person when the answer is still open. */
export const requestLocationPermission = async (): Promise<LocationPermission> => (await requestForegroundPermissionsAsync()).status;

/** Where the device is now. Asks for the permission when that is still open; fails without it. */
export async function readPosition(): Promise<Position> {
  if ((await requestLocationPermission()) !== 'granted') throw new Error('The position may not be read');
  const { coords } = await getCurrentPositionAsync();
  return { latitude: coords.latitude, longitude: coords.longitude };
}
