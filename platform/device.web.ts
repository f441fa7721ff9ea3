import { expo } from '../app.json';
import type { DeviceInformation } from './device.types';
import { openStore } from './kv';
import { randomBytes } from './randomBytes';

export type { DeviceInformation } from './device.types';

/** A page behaves neither like Android nor like iOS, unless its address says so: "?platform=android". */
const imitated = new URLSearchParams(window.location.search).get('platform');
export const isAndroid = imitated === 'android';
export const isIOS = imitated === 'ios';

const agent = navigator.userAgent;
const [, osName = null, osVersion = null] = /(Android|iPhone OS|Windows NT|Mac OS X|CrOS|Linux)[ ;]*([\d._]+)?/.exec(agent) ?? [];

export const deviceInformation: DeviceInformation = {
  brand: null,
  modelName: null,
  osName,
  osVersion: osVersion?.replaceAll('_', '.') ?? null,
  deviceName: null,
  supportedCpuArchitectures: null,
  version: expo.version,
  buildNumber: null,
  bundleId: expo.ios.bundleIdentifier,
};

/** A window as large as a tablet counts as a tablet, also on a computer. */
export const isTablet = (): boolean => Math.min(window.innerWidth, window.innerHeight) >= 600;

/** Identifies the browser until its data is deleted. */
export function readDeviceId(): string {
  const store = openStore('device');
  const kept = store.getText('id');
  if (kept) return kept;
  const made = Array.from(randomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
  store.set('id', made);
  return made;
}

export const readIsRooted = async (): Promise<boolean> => false;
