import type { Stored } from './values';

/** The stamp of the device that a record was submitted from. */
export type DeviceLog = Stored<{
  /** The installation's own id. */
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
