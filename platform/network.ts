import { addEventListener, configure, fetch as fetchState, type NetInfoState } from '@react-native-community/netinfo';
import type { NetworkState } from './network.types';
import { settings } from './settings';

export type { NetworkState } from './network.types';

configure({
  reachabilityUrl: settings.reachabilityUrl,
  reachabilityTest: async ({ status }) => status === 204,
  // Otherwise the system checks a host of its own choice, which some countries block.
  useNativeReachability: false,
});

function read({ type, isConnected, isInternetReachable, details }: NetInfoState): NetworkState {
  const ipAddress = details && 'ipAddress' in details && typeof details.ipAddress === 'string' ? details.ipAddress : undefined;
  return { type, isConnected, isReachable: isInternetReachable, ipAddress };
}

/** Calls back at once with the current state, then with every change. */
export const subscribeNetwork = (listener: (state: NetworkState) => void): (() => void) => addEventListener((state) => listener(read(state)));

export const readNetwork = async (): Promise<NetworkState> => read(await fetchState());
