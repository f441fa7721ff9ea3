export interface NetworkState {
  /** Null until the device has told. */
  isConnected: boolean | null;
  /** Whether the services answer; null until known. */
  isReachable: boolean | null;
  /** "wifi", "cellular", "none", "unknown" … */
  type: string;
  /** Phones tell it on Wi-Fi and cable only, browsers never. */
  ipAddress?: string;
}
