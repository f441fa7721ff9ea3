import { useEffect, useState } from 'react';
import { subscribeNetwork } from '@/platform/network';

/** True while the device has no connection, or one by which the services can't be reached. */
export function useIsOffline(): boolean {
  const [isOffline, setOffline] = useState(false);
  useEffect(() => subscribeNetwork(({ isConnected, isReachable }) => setOffline(isConnected === false || isReachable === false)), []);
  return isOffline;
}
