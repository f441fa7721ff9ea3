/*
 * Reports one fixed, reachable wired connection: a subscriber hears it once, during the call, and
 * no change ever follows.
 */
import type { NetworkState } from './network.types';

export type { NetworkState } from './network.types';

const online: NetworkState = { type: 'ethernet', isConnected: true, isReachable: true };

export function subscribeNetwork(listener: (state: NetworkState) => void): () => void {
  listener(online);
  return () => {};
}

export const readNetwork = async (): Promise<NetworkState> => online;
