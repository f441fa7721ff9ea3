import { deviceInformation, readDeviceId } from '@/platform/device';
import type { DeviceLog } from '@/shared/domain/records/device';
import { getUidFromKeychain } from './deviceIdentity';

/** What every submitted record says of the device that it came from. */
export async function getDeviceLog(): Promise<DeviceLog> {
  const { brand, modelName, osName, osVersion, deviceName, buildNumber, version, bundleId } = deviceInformation;
  return { key: getUidFromKeychain(), brand, modelName, osName, osVersion, deviceName, buildNumber, version, bundleId, deviceId: readDeviceId() };
}
