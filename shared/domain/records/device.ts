import type { Stored } from './values';

/** The device from which a record was submitted. */
export type DeviceLog = Stored<{
  /** An id that this installation of the app has made for itself. */
  key: string;
  brand: string;
  modelName: string;
  osName: string;
  osVersion: string;
  deviceName: string;
  buildNumber: string;
  version: string;
  bundleId: string;
  deviceId: string;
}>;
