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

/** Follow the configuration in each edition. The returned functions end this. */
const sources = {
  global: (id: string) =>
    followCloud(({ doc, onSnapshot, settingRef }) =>
      onSnapshot(
        doc(settingRef(), id),
        (snapshot) => {
          // Without a connection the cloud's cache may be empty. Then the configuration that the device has stored stays.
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
        // After an answer that can't be read, the old configuration stays.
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

/** Stops following the configuration, whoever has started this. */
const onUnsubscribeConfig = () => stop();

/** Keeps the remote configuration up to date. `setting` is the name that the account's record gives, if any. The returned function ends this. */
export function subscribeConfig(setting?: string | null): () => void {
  onUnsubscribeConfig();
  stop = sources[getEdition()](setting || environment.CONFIG);
  return stop;
}

/**
 * Stores the configuration, and finds out whether the device is at a counter: the configuration says so, or
 * the device's public address belongs to an airport.
 */
async function applyConfig(answer: AppConfig | null) {
  const { action } = useAuthStore.getState();
  action.setConfig(answer);
  const { config } = useAuthStore.getState();
  const { ip } = await getPublicIpAddress();
  // A newer configuration has arrived meanwhile, and its own call decides.
  if (useAuthStore.getState().config !== config) return;
  const isAtAirport = !config?.disable_mobile_counter && Boolean(ip?.ip && config?.airport_ip?.includes(ip.ip));
  action.setIsCounter(Boolean(config?.is_counter) || isAtAirport);
}
