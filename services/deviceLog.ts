import { deviceInformation, readDeviceId, readIsRooted } from '@/platform/device';
import { readToken } from '@/platform/push';
import type { DeviceLog } from '@/shared/domain/records/device';
import { getEdition } from '@/shared/edition';
import { getUidFromKeychain } from './deviceIdentity';
import { getEchoedIpAddress, getPublicIpAddress } from './edition/probe';

/** What every submitted record says of the device that it came from. */
export async function getDeviceLog(): Promise<DeviceLog> {
  const { brand, modelName, osName, osVersion, deviceName, buildNumber, version, bundleId } = deviceInformation;
  return { key: getUidFromKeychain(), brand, modelName, osName, osVersion, deviceName, buildNumber, version, bundleId, deviceId: readDeviceId() };
}

/** The same with what may be another tomorrow. */
export async function getDeviceInfo() {
  const readAddress = getEdition() === 'global' ? getPublicIpAddress : getEchoedIpAddress;
  const [log, isRootedExperimentalAsync, fcmToken, address] = await Promise.all([getDeviceLog(), readIsRooted(), readToken(), readAddress()]);
  const { supportedCpuArchitectures } = deviceInformation;
  return { ...log, supportedCpuArchitectures, isRootedExperimentalAsync, isDelete: false, fcmToken: fcmToken || null, ...address };
}
