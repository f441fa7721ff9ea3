import type { FirebaseApp } from 'firebase/app';
import { type Auth, browserLocalPersistence, indexedDBLocalPersistence, initializeAuth } from 'firebase/auth';

/** Not `getAuth`: on a phone's browser that one loads a foreign script at once. */
export const createAuth = (app: FirebaseApp): Auth => initializeAuth(app, { persistence: [indexedDBLocalPersistence, browserLocalPersistence] });
