/*
 * Turns network reports into a flag; before the first report, or where a value is unknown, it
 * stays false.
 */
import { useEffect, useState } from 'react';
import { subscribeNetwork } from '@/platform/network';

export function useIsOffline(): boolean {
  const [isOffline, setOffline] = useState(false);
  useEffect(() => subscribeNetwork(({ isConnected, isReachable }) => setOffline(isConnected === false || isReachable === false)), []);
  return isOffline;
}
