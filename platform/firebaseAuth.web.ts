import type { FirebaseApp } from 'firebase/app';
import { type Auth, browserLocalPersistence, initializeAuth } from 'firebase/auth';

/**
 * The session lies where it can be read at once: on a busy device the browser's database may
 * answer too late, and then the SDK takes the person for signed out. Not `getAuth`: on a
 * phone's browser that one loads a foreign script at once.
 */
export const createAuth = (app: FirebaseApp): Auth => initializeAuth(app, { persistence: browserLocalPersistence });
