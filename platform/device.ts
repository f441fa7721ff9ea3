/*
 * Describes the device and the installed app through Expo's native modules. The constants are read
 * once, when the module loads; the functions ask anew at each call.
 */
import * as application from 'expo-application';
import { randomUUID } from 'expo-crypto';
import * as device from 'expo-device';
import { AFTER_FIRST_UNLOCK, getItem, setItem } from 'expo-secure-store';
import { Platform } from 'react-native';
import { expo } from '../app.json';
import type { DeviceInformation } from './device.types';

export type { DeviceInformation } from './device.types';

export const isAndroid = Platform.OS === 'android';
export const isIOS = Platform.OS === 'ios';

export const deviceInformation: DeviceInformation = {
  brand: device.brand,
  modelName: device.modelName,
  osName: device.osName,
  osVersion: device.osVersion,
  deviceName: device.deviceName,
  supportedCpuArchitectures: device.supportedCpuArchitectures,
  version: application.nativeApplicationVersion ?? expo.version,
  buildNumber: application.nativeBuildVersion,
  bundleId: application.applicationId ?? expo.ios.bundleIdentifier,
};

export const isTablet = (): boolean => device.deviceType === device.DeviceType.TABLET;

/** Identifies the device. The text stays the same when the app is installed anew. */
export function readDeviceId(): string {
  if (isAndroid) return application.getAndroidId();
  // With this setting the keychain entry can also be read while the screen is locked, once the
  // device has been unlocked after a restart.
  const options = { keychainAccessible: AFTER_FIRST_UNLOCK };
  const kept = getItem('device-id', options);
  if (kept) return kept;
  // Reached only while no id is kept, so the first call off Android settles the id for all later
  // ones.
  const made = randomUUID();
  setItem('device-id', made, options);
  return made;
}

export const readIsRooted = (): Promise<boolean> => device.isRootedExperimentalAsync();
