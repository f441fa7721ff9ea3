/**
 * The document database for writes that must either be stored now or fail. The client of
 * `firebase.ts` isn't suited: it delays all other requests until a transaction is answered, and
 * later repeats a write that was lost.
 */
import { connectFirestoreEmulator, initializeFirestore, setLogLevel } from 'firebase/firestore/lite';
import { firestore } from './firebase';
import { settings } from './settings';

setLogLevel('error');
export const database = initializeFirestore(firestore.app, { ignoreUndefinedProperties: true });

if (settings.firebase.local) {
  const { hostname, port, protocol } = new URL(settings.origin);
  connectFirestoreEmulator(database, hostname, Number(port) || (protocol === 'https:' ? 443 : 80));
}

/** Use these functions only together: they don't accept a `serverTimestamp` or a GeoPoint of `firebase.ts`. */
export { doc, runTransaction, serverTimestamp } from 'firebase/firestore/lite';
