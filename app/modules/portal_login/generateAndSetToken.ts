import { logFailure } from '@/platform/logFailure';
import { settings } from '@/platform/settings';
import { openCloud } from '@/services/cloud';

const PREFIX = `ng://${settings.portalLoginHost}/token?`.toLowerCase();

/** The content of a code on the portal's sign-in page: the key of its session, and the whole text to send back. */
interface LoginCode {
  key: string;
  remainder: string;
}

/** The content of a sign-in code; null for any other code. */
export function readLoginCode(code: unknown): LoginCode | null {
  if (typeof code !== 'string' || !code.toLowerCase().startsWith(PREFIX)) return null;
  const remainder = code.slice(PREFIX.length);
  const key = remainder.split('_', 1)[0]!;
  // The key becomes the name of a document, so it must not contain a path.
  return key && !key.includes('/') && !/^\.{1,2}$/.test(key) ? { key, remainder } : null;
}

/** Signs the web portal in as the person on this phone, and calls back when the request has been sent. */
export async function generateAndSetToken(login: LoginCode, done: () => void): Promise<void> {
  try {
    const { auth, doc, serverTimestamp, sessionRef, setDoc } = await openCloud();
    if (!auth.currentUser) return;
    const token = await auth.currentUser.getIdToken().catch(() => undefined);
    if (token) {
      const record = { key: login.key, token: `${login.remainder}:${token}`, create_at: serverTimestamp() };
      setDoc(doc(sessionRef(), login.key), record).catch((error: unknown) => logFailure('The portal was not signed in', error));
    }
    done();
  } catch (error) {
    logFailure('The cloud could not be reached', error);
  }
}
