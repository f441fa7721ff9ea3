import { getCurrentPositionAsync, getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import type { LocationPermission, Position } from './location.types';

export type { LocationPermission, Position } from './location.types';

/** Reads the permission without asking the person. */
export const readLocationPermission = async (): Promise<LocationPermission> => (await getForegroundPermissionsAsync()).status;

/** Asks the person for the permission, unless they have answered before. */
export const requestLocationPermission = async (): Promise<LocationPermission> => (await requestForegroundPermissionsAsync()).status;

/**
 * Finds out where the device is now; rejects without the permission. With `mayAsk`, the system may ask the person
 * for the permission, and on Android also to switch on the location service or to allow a more precise position.
 */
export async function readPosition(mayAsk: boolean): Promise<Position> {
  if ((await (mayAsk ? requestLocationPermission() : readLocationPermission())) !== 'granted') throw new Error('The position may not be read');
  const { coords } = await getCurrentPositionAsync({ mayShowUserSettingsDialog: mayAsk });
  return { latitude: coords.latitude, longitude: coords.longitude };
}
