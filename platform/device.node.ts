/*
 * Describes the device for code that runs in Node: the platform and architecture come from the
 * running process, version and bundle from app.json, and the rest are fixed answers such as "no
 * tablet".
 */
import { expo } from '../app.json';
import type { DeviceInformation } from './device.types';

export type { DeviceInformation } from './device.types';

export const isAndroid = false;
export const isIOS = false;

export const deviceInformation: DeviceInformation = {
  brand: null,
  modelName: null,
  osName: process.platform,
  osVersion: null,
  deviceName: null,
  supportedCpuArchitectures: [process.arch],
  version: expo.version,
  buildNumber: null,
  bundleId: expo.ios.bundleIdentifier,
};

export const isTablet = (): boolean => false;
export const readDeviceId = (): string => 'node';
export const readIsRooted = async (): Promise<boolean> => false;
