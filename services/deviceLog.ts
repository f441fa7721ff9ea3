import { deviceInformation, readDeviceId, readIsRooted } from '@/platform/device';
import { openStore } from '@/platform/kv';
import { readToken } from '@/platform/push';
import { randomBytes } from '@/platform/randomBytes';
import { settings } from '@/platform/settings';
import type { DeviceLog } from '@/shared/domain/records/device';
import { getEdition } from './edition/current';
import { askTraceServices, getEchoedIpAddress, getPublicIpAddress, type TraceRecord } from './edition/probe';

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** Twenty letters and digits, like the id of a document. */
const newId = () => Array.from(randomBytes(20), (byte) => LETTERS[byte % LETTERS.length]).join('');

const openIdentityStore = () => openStore('device-identity', { secret: settings.identityStoreKey });

/** The installation's own id, made when it is first asked for. */
export function getUidFromKeychain(): string {
  const store = openIdentityStore();
  const kept = store.getText(deviceInformation.bundleId);
  if (kept) return kept;
  const made = newId();
  store.set(deviceInformation.bundleId, made);
  return made;
}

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

/** Where the device is by the trace services; null where the device is marked to ask the API instead. */
export async function tryURLsInParallel(): Promise<TraceRecord | null> {
  const mark = openIdentityStore().getText('isApiVersion');
  if (mark && JSON.parse(mark)) return null;
  return (await askTraceServices()).trace;
}
