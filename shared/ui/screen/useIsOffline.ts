import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type NetworkState, subscribeNetwork } from '@/platform/network';

export const lacksConnection = ({ isConnected, isReachable }: NetworkState): boolean => isConnected === false || isReachable === false;

/** True while the device has no connection, or can't reach the operator's services. */
export function useIsOffline(): boolean {
  const [isOffline, setOffline] = useState(false);
  useEffect(() => subscribeNetwork((state) => setOffline(lacksConnection(state))), []);
  return isOffline;
}

/** Calls back each time that the connection has returned. */
export function useReconnected(onReconnected: () => void): void {
  const isOffline = useIsOffline();
  const wasOffline = useRef(false);
  const tell = useEffectEvent(onReconnected);
  useEffect(() => {
    if (wasOffline.current && !isOffline) tell();
    wasOffline.current = isOffline;
  }, [isOffline]);
}
