import { deviceInformation } from '@/platform/device';
import { openStore } from '@/platform/kv';
import { randomBytes } from '@/platform/randomBytes';
import { settings } from '@/platform/settings';

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** The id has twenty letters and digits, like the id of a document. */
const newId = () => Array.from(randomBytes(20), (byte) => LETTERS[byte % LETTERS.length]).join('');

/** The store for what belongs to the device itself. A sign-out doesn't empty it. */
export const openIdentityStore = () => openStore('device-identity', { secret: settings.identityStoreKey });

/** Identifies this installation of the app. The id is made when it is first needed. */
export function getUidFromKeychain(): string {
  const store = openIdentityStore();
  const kept = store.getText(deviceInformation.bundleId);
  if (kept) return kept;
  const made = newId();
  store.set(deviceInformation.bundleId, made);
  return made;
}
