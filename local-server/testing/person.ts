/*
 * Gives tests real Firebase clients that talk to the local server. Each call of `newPerson` builds
 * its own app with separate sign-in and memory cache, so several people can act in one process.
 * Whoever creates a person must call `leave` to end the connections.
 */
import { deleteApp, initializeApp } from 'firebase/app';
import { connectAuthEmulator, initializeAuth, signInAnonymously, type User } from 'firebase/auth';
import {
  connectFirestoreEmulator,
  type Firestore,
  initializeFirestore,
  memoryEagerGarbageCollector,
  memoryLocalCache,
  setLogLevel,
  terminate,
} from 'firebase/firestore';

setLogLevel('silent');

export interface Person {
  user: User;
  firestore: Firestore;
  leave(): Promise<void>;
}

let count = 0;

/** A person with a separate device, signed in as a new guest. */
export async function newPerson(serverUrl: string): Promise<Person> {
  // Firebase finds apps by name, so each person needs a new one.
  count += 1;
  const app = initializeApp({ projectId: 'demo-orvanta', apiKey: 'local' }, `person ${count}`);
  const auth = initializeAuth(app);
  // Both services must be pointed at the local server before their first request.
  connectAuthEmulator(auth, serverUrl, { disableWarnings: true });
  const firestore = initializeFirestore(app, {
    ignoreUndefinedProperties: true,
    localCache: memoryLocalCache({ garbageCollector: memoryEagerGarbageCollector() }),
  });
  const { hostname, port } = new URL(serverUrl);
  connectFirestoreEmulator(firestore, hostname, Number(port));
  const { user } = await signInAnonymously(auth);
  return {
    user,
    firestore,
    leave: async () => {
      await terminate(firestore);
      await deleteApp(app);
    },
  };
}
