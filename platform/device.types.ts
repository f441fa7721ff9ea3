/** What the device and the installed app tell about themselves; null where the system doesn't tell. */
export interface DeviceInformation {
  brand: string | null;
  modelName: string | null;
  osName: string | null;
  osVersion: string | null;
  /** The name that the owner gave the device. */
  deviceName: string | null;
  supportedCpuArchitectures: string[] | null;
  version: string;
  buildNumber: string | null;
  bundleId: string;
}
