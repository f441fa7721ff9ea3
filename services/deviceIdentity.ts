import { deviceInformation } from '@/platform/device';
import { openStore } from '@/platform/kv';
import { randomBytes } from '@/platform/randomBytes';
import { settings } from '@/platform/settings';

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** Twenty letters and digits, like the id of a document. */
const newId = () => Array.from(randomBytes(20), (byte) => LETTERS[byte % LETTERS.length]).join('');

/** What the device keeps of itself, whoever uses it. */
export const openIdentityStore = () => openStore('device-identity', { secret: settings.identityStoreKey });

/** The installation's own id, made when it is first asked for. */
export function getUidFromKeychain(): string {
  const store = openIdentityStore();
  const kept = store.getText(deviceInformation.bundleId);
  if (kept) return kept;
  const made = newId();
  store.set(deviceInformation.bundleId, made);
  return made;
}
