import { deviceInformation, readIsRooted } from '@/platform/device';
import { logFailure } from '@/platform/logFailure';
import { readToken } from '@/platform/push';
import { settings } from '@/platform/settings';
import { openIdentityStore } from '@/services/deviceIdentity';
import { getDeviceLog } from '@/services/deviceLog';
import { askTraceServices, fetchText, firstSuccess, getPublicIpAddress, type TraceRecord } from '@/services/edition/probe';
import { useAuthStore } from '@/services/session/store';
import { getEdition } from '@/shared/edition';

/** Notes where the device's public address lies, and whether that is China or Hong Kong. */
export async function getRegion(): Promise<void> {
  const { trace } = await askTraceServices();
  const { action } = useAuthStore.getState();
  action.setRegion(trace);
  action.setIsCn(trace.loc === 'CN' || trace.loc === 'HK');
}

/** Where the device is by the trace services; null where the device is marked to ask the API instead. */
export async function tryURLsInParallel(): Promise<TraceRecord | null> {
  const mark = openIdentityStore().getText('isApiVersion');
  if (mark && JSON.parse(mark)) return null;
  return (await askTraceServices()).trace;
}

/** What submitted records say of the device, with what may be another tomorrow. */
export async function getDeviceInfo() {
  const readAddress = getEdition() === 'global' ? getPublicIpAddress : getEchoedIpAddress;
  const [log, isRootedExperimentalAsync, fcmToken, address] = await Promise.all([getDeviceLog(), readIsRooted(), readToken(), readAddress()]);
  const { supportedCpuArchitectures } = deviceInformation;
  return { ...log, supportedCpuArchitectures, isRootedExperimentalAsync, isDelete: false, fcmToken: fcmToken || null, ...address };
}

/** What the geocoding service knows of a place, as it answers; null when it doesn't. */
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

/** The device's public address, from services that answer with it alone. */
export async function getEchoedIpAddress(): Promise<{ ip: string | null; ipDate: Date | null }> {
  try {
    const { body, date } = await firstSuccess(settings.addressServices.map(fetchText));
    return { ip: body, ipDate: date };
  } catch {
    return { ip: null, ipDate: null };
  }
}

export { callNumber as callPhoneNumber } from '@/services/links';
