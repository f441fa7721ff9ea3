import { openStore } from '@/platform/kv';
import { subscribeNetwork } from '@/platform/network';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { getIsGlobalVersion } from './probe';

/** Which edition was shown and which is to be shown now: true is the global one. */
export interface EditionSwitchResult {
  prev: boolean;
  next: boolean;
}

const PROBE_LIMIT = 8888;

const editionStore = openStore('mmkv-switch-module');

/** The last answer; undefined on a device that never had one. */
const getPrevIsGlobalVersion = () => editionStore.getFlag('isGlobalVersion');

/** Without an answer the mainland edition is shown. */
const storedEdition = () => getPrevIsGlobalVersion() ?? false;

/** Asks where the device is. Without an answer in time the last known edition stands. */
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
 * Calls back with the edition to show, at the first network event and whenever
 * the device comes to another network.
 */
export function onNetworkChange(callback: (result: EditionSwitchResult) => void): () => void {
  let address: string | undefined = 'init';
  let wasConnected = false;

  return subscribeNetwork((network) => {
    if (network.isConnected === null) return;
    const isConnected = network.isConnected;
    // Browsers and mobile data tell no address: there a new connection counts as a new network.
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
