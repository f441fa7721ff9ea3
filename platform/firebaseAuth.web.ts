import type { FirebaseApp } from 'firebase/app';
import { type Auth, browserLocalPersistence, initializeAuth } from 'firebase/auth';

/**
 * Keeps the session in the local storage, which answers at once. On a busy device the browser's
 * database may answer too late, and then the SDK believes that nobody is signed in. `getAuth`
 * isn't used, because in a phone's browser it loads another site's script at the start.
 */
export const createAuth = (app: FirebaseApp): Auth => initializeAuth(app, { persistence: browserLocalPersistence });
