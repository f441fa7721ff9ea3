import { deviceInformation, readIsRooted } from '@/platform/device';
import { logFailure } from '@/platform/logFailure';
import { readToken } from '@/platform/push';
import { settings } from '@/platform/settings';
import { openIdentityStore } from '@/services/deviceIdentity';
import { getDeviceLog } from '@/services/deviceLog';
import { askTraceServices, fetchText, firstSuccess, getPublicIpAddress, type TraceRecord } from '@/services/edition/probe';
import { useAuthStore } from '@/services/session/store';
import { getEdition } from '@/shared/edition';

/** Finds out where the device's public address is, and stores this together with whether it is in China or Hong Kong. */
export async function getRegion(): Promise<void> {
  const { trace } = await askTraceServices();
  const { action } = useAuthStore.getState();
  action.setRegion(trace);
  action.setIsCn(trace.loc === 'CN' || trace.loc === 'HK');
}

/** Asks the trace services where the device is. Null when a mark on the device says that the API must be asked instead. */
export async function tryURLsInParallel(): Promise<TraceRecord | null> {
  const mark = openIdentityStore().getText('isApiVersion');
  if (mark && JSON.parse(mark)) return null;
  return (await askTraceServices()).trace;
}

/** Describes the device as submitted records do, and adds details that may change, such as its address. */
export async function getDeviceInfo() {
  const readAddress = getEdition() === 'global' ? getPublicIpAddress : getEchoedIpAddress;
  const [log, isRootedExperimentalAsync, fcmToken, address] = await Promise.all([getDeviceLog(), readIsRooted(), readToken(), readAddress()]);
  const { supportedCpuArchitectures } = deviceInformation;
  return { ...log, supportedCpuArchitectures, isRootedExperimentalAsync, isDelete: false, fcmToken: fcmToken || null, ...address };
}

/** Gives the geocoding service's answer about a place; null when the service doesn't answer. */
export async function getCurrentLocation(latitude: number, longitude: number): Promise<unknown> {
  const query = new URLSearchParams({ lat: String(latitude), lon: String(longitude), format: 'jsonv2', 'accept-language': 'en' });
  try {
    const answer = await fetch(`${settings.geocodingUrl}?${query.toString()}`);
    if (!answer.ok) throw answer;
    return await answer.json();
  } catch (error) {
    logFailure('The place has no name', error);
    return null;
  }
}

/** Reads the device's public address from services that answer with nothing else. */
export async function getEchoedIpAddress(): Promise<{ ip: string | null; ipDate: Date | null }> {
  try {
    const { body, date } = await firstSuccess(settings.addressServices.map(fetchText));
    return { ip: body, ipDate: date };
  } catch {
    return { ip: null, ipDate: null };
  }
}

export { callNumber as callPhoneNumber } from '@/services/links';
