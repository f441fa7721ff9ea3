import type { User } from '@/platform/firebase';
import { logFailure, reasonOf } from '@/platform/logFailure';
import { getEdition } from '@/shared/edition';
import { type Cloud, followCloud, openCloud } from '../cloud';
import { arrivalApiService, BASE_URL } from '../rest/clients';
import { enterFromCloud } from './enter';
import { identityOf } from './identity';
import { hasLeft } from './left';
import { accountKeyOf, useAuthStore } from './store';

let stop = () => {};

/** Ends what `switchUpdateAuth` has started. */
export const leaveAuth = () => stop();

/**
 * Keeps people signed in to both the cloud and the mainland's services: whoever signs in to
 * one of them is signed in to the other. Call it each time the edition was found out, because
 * each call fetches new tokens.
 */
export function switchUpdateAuth(): void {
  stop();
  const { user, userCredential } = useAuthStore.getState();
  arrivalApiService.init(BASE_URL, BASE_URL, user, userCredential);

  stop = followCloud((cloud) => {
    // The first call tells who is signed in already, the others tell who signs in or out.
    let isFirst = true;
    return cloud.onAuthStateChanged(cloud.auth, (person) => {
      const isAlready = isFirst;
      isFirst = false;
      if (person && hasLeft(person.uid)) {
        cloud.signOut(cloud.auth).catch((error: unknown) => logFailure('The cloud was not signed out', error));
        return;
      }
      if (!person) {
        void signInFromServices(cloud);
        return;
      }
      const state = useAuthStore.getState();
      if (accountKeyOf(state) === person.uid) {
        state.action.setUserCredential(identityOf(person));
        if (getEdition() === 'global') state.action.setIsEnded(false);
      } else if (isAlready) {
        enterFromCloud(person);
      }
      // Otherwise somebody is signing in now, here or in another tab, and that sign-in itself enters them.
      void loginWithApi(cloud, person);
    });
  });
}

/** Nobody is signed in to the cloud. If somebody is signed in to the mainland's services, this signs them in to the cloud too. */
async function signInFromServices(cloud: Cloud) {
  if (arrivalApiService.refreshToken) await loginWithToken(cloud);
  const { userCredential, action } = useAuthStore.getState();
  const wasInCloud = getEdition() === 'global' && userCredential;
  if (!cloud.auth.currentUser && (wasInCloud || !arrivalApiService.refreshToken)) action.setIsEnded(true);
}

// The mainland's services decide whether their guests' sessions have ended, also for guests who were never signed in to the cloud.
arrivalApiService.onRenewal = (isRefused) => {
  const { userCredential, action } = useAuthStore.getState();
  if (getEdition() === 'mainland' || !userCredential) action.setIsEnded(isRefused);
};

/** Signs a person of the cloud in to the mainland's services, which accept the cloud's tokens. */
async function loginWithApi({ auth, getIdToken }: Cloud, person: User) {
  try {
    const accessToken = await getIdToken(person, true);
    // Storing tokens after the person has signed out would sign them in again.
    if (auth.currentUser?.uid !== person.uid) return;
    arrivalApiService.updateRefreshToken({ accessToken, refreshingToken: person.refreshToken, uid: person.uid });
  } catch (error) {
    logFailure('The services keep their former tokens', error);
  }
}

/** Settles when no guest of the mainland's services is on their way into the cloud. */
let arrival: Promise<unknown> = Promise.resolve();

/** Opens the cloud for a sign-in. A guest who has just signed out may still arrive there, and would then take the next person's place. */
export async function openFreeCloud(): Promise<Cloud> {
  const cloud = await openCloud();
  await arrival;
  return cloud;
}

/** Signs a guest of the mainland's services in to the cloud. */
export async function loginWithToken(cloud: Cloud, refused?: string): Promise<void> {
  const { auth, functions, httpsCallable, signInWithCustomToken, signOut } = cloud;
  let token: string | false = false;
  try {
    token = await arrivalApiService.validateAndGetToken(refused);
    if (!token) return;
    const exchange = httpsCallable<{ token: string }, string>(functions, 'loginWithToken');
    const { data } = await exchange({ token });
    if (auth.currentUser || arrivalApiService.accessToken !== token) return;
    const signIn = signInWithCustomToken(auth, data).then(() => {
      // The person has signed out meanwhile. If another guest of the services has signed in since, their own tokens sign them in to the cloud.
      if (arrivalApiService.accessToken !== token) return signOut(auth);
    });
    arrival = signIn.catch(() => {});
    await signIn;
  } catch (error) {
    logFailure('The guest could not be signed in to the cloud', error);
    // Renew the refused token: if the session has ended, the services say so now.
    if (token && !refused && reasonOf(error) === 'functions/unauthenticated') await loginWithToken(cloud, token);
  }
}
