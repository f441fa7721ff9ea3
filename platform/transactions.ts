/**
 * The document database for what must be stored at once or not at all. The
 * client of `firebase.ts` can't do that: it holds up every other request until
 * a transaction is answered, and sends a lost write later by itself.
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

/** These take and give values of their own kind: a time marker or a place of `firebase.ts` is none of them. */
export { doc, runTransaction, serverTimestamp } from 'firebase/firestore/lite';
