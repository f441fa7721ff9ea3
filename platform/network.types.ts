export interface NetworkState {
  /** Null until the device has told whether it is connected. */
  isConnected: boolean | null;
  /** Whether the operator's services answer; null until this is known. */
  isReachable: boolean | null;
  /** "wifi", "cellular", "none", "unknown" … */
  type: string;
  /** Known only on phones, and there only on Wi-Fi and cable. */
  ipAddress?: string;
}
