import { logFailure } from '@/platform/logFailure';
import { getEdition } from '@/shared/edition';
import { pushToObject } from '@/shared/utilities/snapshots';
import { followCloud } from '../cloud';
import { getPublicIpAddress } from '../edition/probe';
import { environment } from '../environment';
import { arrivalApiService } from '../rest/clients';
import { API_ENDPOINT } from '../rest/endpoints';
import { useAuthStore } from './store';
import type { AppConfig } from './types';

const ASK_AGAIN = 60_000;

/** Each gives the function that ends it. */
const sources = {
  global: (id: string) =>
    followCloud(({ doc, onSnapshot, settingRef }) =>
      onSnapshot(
        doc(settingRef(), id),
        (snapshot) => {
          // Without a connection the cloud's cache knows no configuration; the device does.
          if (snapshot.metadata.fromCache && !snapshot.exists()) return;
          void applyConfig(pushToObject<AppConfig>(snapshot));
        },
        (error) => logFailure('The configuration could not be followed', error),
      ),
    ),

  mainland: () => {
    let isStopped = false;
    const ask = async () => {
      try {
        const answer = await arrivalApiService.getData<AppConfig>(API_ENDPOINT.EFORM_SETTING);
        // An answer that can't be read changes nothing.
        if (answer && !isStopped) useAuthStore.getState().action.setConfig(answer.data ?? null);
      } catch (error) {
        logFailure('The configuration could not be read', error);
      }
    };
    void ask();
    const timer = setInterval(() => void ask(), ASK_AGAIN);
    return () => {
      isStopped = true;
      clearInterval(timer);
    };
  },
};

let stop = () => {};

/** Ends the listener, whoever started it. */
const onUnsubscribeConfig = () => stop();

/** Keeps the remote configuration up to date. Gives the function that ends it. */
export function subscribeConfig(id: string = environment.CONFIG): () => void {
  onUnsubscribeConfig();
  stop = sources[getEdition()](id);
  return stop;
}

/** A device is at a counter when the configuration says so, or when it reaches the network from an airport's address. */
async function applyConfig(answer: AppConfig | null) {
  const { action } = useAuthStore.getState();
  action.setConfig(answer);
  const { config } = useAuthStore.getState();
  const { ip } = await getPublicIpAddress();
  // A newer configuration has its own answer.
  if (useAuthStore.getState().config !== config) return;
  const isAtAirport = !config?.disable_mobile_counter && Boolean(ip?.ip && config?.airport_ip?.includes(ip.ip));
  action.setIsCounter(Boolean(config?.is_counter) || isAtAirport);
}
