import { openStore } from '@/platform/kv';
import { subscribeNetwork } from '@/platform/network';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { getIsGlobalVersion } from './probe';

/** The edition that was shown before and the one to show now: true stands for the global edition. */
export interface EditionSwitchResult {
  prev: boolean;
  next: boolean;
}

const PROBE_LIMIT = 8888;

const editionStore = openStore('mmkv-switch-module');

/** The last known edition; undefined when none was ever found out on this device. */
const getPrevIsGlobalVersion = () => editionStore.getFlag('isGlobalVersion');

/** The last known edition, or the mainland edition when none is known. */
const storedEdition = () => getPrevIsGlobalVersion() ?? false;

/** Finds out where the device is. Without an answer in time, the last known edition stays. */
async function switchModule(): Promise<EditionSwitchResult> {
  const prev = storedEdition();
  try {
    const next = await raceTimeOut(getIsGlobalVersion(), PROBE_LIMIT);
    editionStore.set('isGlobalVersion', next);
    return { prev, next };
  } catch {
    return { prev, next: prev };
  }
}

/**
 * Calls back with the edition to show: when the state of the network is first known, and
 * whenever the device has joined another network.
 */
export function onNetworkChange(callback: (result: EditionSwitchResult) => void): () => void {
  let address: string | undefined = 'init';
  let wasConnected = false;

  return subscribeNetwork((network) => {
    if (network.isConnected === null) return;
    const isConnected = network.isConnected;
    // In browsers and with mobile data the device's address is unknown: there every new connection counts as a new network.
    const isNewNetwork = network.ipAddress !== address || (isConnected && !wasConnected && !network.ipAddress);
    address = network.ipAddress;
    wasConnected = isConnected;
    if (!isNewNetwork) return;

    if (!isConnected) {
      const edition = storedEdition();
      callback({ prev: edition, next: edition });
      return;
    }
    if (address) editionStore.set('ip', address);
    else editionStore.remove('ip');
    void switchModule().then(callback);
  });
}
