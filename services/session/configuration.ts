import { pushToObject } from '@/shared/utilities/snapshots';
import { followCloud } from '../cloud';
import { getPublicIpAddress } from '../edition/probe';
import { environment } from '../environment';
import { useAuthStore } from './store';
import type { AppConfig } from './types';

let stop = () => {};

/** Follows the remote configuration. Gives the function that ends it. */
export function subscribeConfig(id: string = environment.CONFIG): () => void {
  stop();
  const ended = followCloud(({ doc, onSnapshot, settingRef }) =>
    onSnapshot(
      doc(settingRef(), id),
      (snapshot) => {
        // Without a connection the cloud's cache knows no configuration; the device does.
        if (snapshot.metadata.fromCache && !snapshot.exists()) return;
        void applyConfig(pushToObject<AppConfig>(snapshot));
      },
      (error) => console.warn('The configuration could not be followed', error),
    ),
  );
  stop = ended;
  return ended;
}

/** A device is at a counter when the configuration says so, or when it reaches the network from an airport's address. */
async function applyConfig(config: AppConfig | null) {
  const { action } = useAuthStore.getState();
  action.setConfig(config);
  const { ip } = await getPublicIpAddress();
  // A newer configuration has its own answer.
  if (useAuthStore.getState().config !== config) return;
  const isAtAirport = !config?.disable_mobile_counter && Boolean(ip?.ip && config?.airport_ip?.includes(ip.ip));
  action.setIsCounter(Boolean(config?.is_counter) || isAtAirport);
}
