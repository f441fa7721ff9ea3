import type { User } from '@/platform/firebase';
import { logFailure, reasonOf } from '@/platform/logFailure';
import { getEdition } from '@/shared/edition';
import { type Cloud, followCloud } from '../cloud';
import { arrivalApiService, BASE_URL } from '../rest/clients';
import { identityOf } from './identity';
import { hasLeft } from './left';
import { useAuthStore } from './store';

let stop = () => {};

/** Ends what `switchUpdateAuth` keeps in step. */
export const leaveAuth = () => stop();

/**
 * Keeps the sessions of the cloud and of the mainland's services one: whoever is
 * signed in to the one is signed in to the other. Start it anew whenever the edition
 * is known, as each start brings fresh tokens.
 */
export function switchUpdateAuth(): void {
  stop();
  const { user, userCredential } = useAuthStore.getState();
  arrivalApiService.init(BASE_URL, BASE_URL, user, userCredential);

  stop = followCloud((cloud) =>
    cloud.onAuthStateChanged(cloud.auth, (person) => {
      if (person && hasLeft(person.uid)) {
        cloud.signOut(cloud.auth).catch((error: unknown) => logFailure('The cloud was not signed out', error));
        return;
      }
      if (!person) {
        void comeBack(cloud);
        return;
      }
      const { action } = useAuthStore.getState();
      action.setUserCredential(identityOf(person));
      if (getEdition() === 'global') action.setIsEnded(false);
      void loginWithApi(cloud, person);
    }),
  );
}

/** The cloud knows nobody here, but the mainland's services may. */
async function comeBack(cloud: Cloud) {
  if (arrivalApiService.refreshToken) await loginWithToken(cloud);
  const { userCredential, action } = useAuthStore.getState();
  const wasInCloud = getEdition() === 'global' && userCredential;
  if (!cloud.auth.currentUser && (wasInCloud || !arrivalApiService.refreshToken)) action.setIsEnded(true);
}

// The mainland's services have the last word about their guests, also about one whom the cloud has never seen.
arrivalApiService.onRenewal = (isRefused) => {
  const { userCredential, action } = useAuthStore.getState();
  if (getEdition() === 'mainland' || !userCredential) action.setIsEnded(isRefused);
};

/** Hands the tokens of a person of the cloud to the services. */
async function loginWithApi({ auth, getIdToken }: Cloud, person: User) {
  try {
    const accessToken = await getIdToken(person, true);
    // Tokens that come after the sign-out would undo it.
    if (auth.currentUser?.uid !== person.uid) return;
    arrivalApiService.updateRefreshToken({ accessToken, refreshingToken: person.refreshToken, uid: person.uid });
  } catch (error) {
    logFailure('The services keep their former tokens', error);
  }
}

/** Signs a guest of the services in to the cloud. */
export async function loginWithToken(cloud: Cloud, refused?: string): Promise<void> {
  const { auth, functions, httpsCallable, signInWithCustomToken, signOut } = cloud;
  let token: string | false = false;
  try {
    token = await arrivalApiService.validateAndGetToken(refused);
    if (!token) return;
    const exchange = httpsCallable<{ token: string }, string>(functions, 'loginWithToken');
    const { data } = await exchange({ token });
    if (auth.currentUser || arrivalApiService.accessToken !== token) return;
    await signInWithCustomToken(auth, data);
    // The person has signed out meanwhile. Whoever came after them is signed in again by their own tokens.
    if (arrivalApiService.accessToken !== token) await signOut(auth);
  } catch (error) {
    logFailure('The guest could not be signed in to the cloud', error);
    // Where the session has ended, the services say so when its token is renewed.
    if (token && !refused && reasonOf(error) === 'functions/unauthenticated') await loginWithToken(cloud, token);
  }
}
