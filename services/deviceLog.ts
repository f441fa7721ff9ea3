/*
 * Puts the device's properties and two ids into one object. `key` is the installation's id, which
 * the first call makes and stores, while `deviceId` comes from the platform.
 */
import { deviceInformation, readDeviceId } from '@/platform/device';
import type { DeviceLog } from '@/shared/domain/records/device';
import { getUidFromKeychain } from './deviceIdentity';

/** The description of the device that every submitted record contains. */
export async function getDeviceLog(): Promise<DeviceLog> {
  const { brand, modelName, osName, osVersion, deviceName, buildNumber, version, bundleId } = deviceInformation;
  return { key: getUidFromKeychain(), brand, modelName, osName, osVersion, deviceName, buildNumber, version, bundleId, deviceId: readDeviceId() };
}
