import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { subscribeNetwork } from '@/platform/network';

/** True while the device has no connection, or one by which the services can't be reached. */
export function useIsOffline(): boolean {
  const [isOffline, setOffline] = useState(false);
  useEffect(() => subscribeNetwork(({ isConnected, isReachable }) => setOffline(isConnected === false || isReachable === false)), []);
  return isOffline;
}

/** Calls back each time the connection has returned. */
export function useReconnected(onReconnected: () => void): void {
  const isOffline = useIsOffline();
  const wasOffline = useRef(false);
  const tell = useEffectEvent(onReconnected);
  useEffect(() => {
    if (wasOffline.current && !isOffline) tell();
    wasOffline.current = isOffline;
  }, [isOffline]);
}
