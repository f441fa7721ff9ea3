import type { AuthCredential, UserCredential as SignInResult } from '@/platform/firebase';
import { logFailure, reasonOf } from '@/platform/logFailure';
import { settings } from '@/platform/settings';
import { getEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { type Cloud, openCloud } from '../cloud';
import { arrivalApiService } from '../rest/clients';
import { API_ENDPOINT } from '../rest/endpoints';
import { loginWithToken, openFreeCloud } from './bridge';
import { enter, enterFromCloud } from './enter';
import { forgetLeft } from './left';
import { storeProfilePhoto } from './profilePhoto';
import { useAuthStore } from './store';
import type { AppConfig, EFormUser } from './types';

/** What Google or Apple tells about a person. Each uses other names for the fields. */
interface ProviderProfile {
  family_name?: string;
  last_name?: string;
  given_name?: string;
  first_name?: string;
  email?: string;
  picture?: string | { data?: { url?: string } };
}

const deny = (message: string) => showAlert('Access Denied', message);

/** The label of the button for a provider. Where the name doesn't stand at the end, the text has "…" in its place. */
export function providerLabel(provider: 'Apple' | 'Google'): string {
  const text = strings('SignInWith');
  return text.includes('…') ? text.replace('…', provider) : `${text} ${provider}`;
}

/** Texts for failures after which another button of the sign-in helps. */
const OTHER_BUTTON: Record<string, ((provider?: string) => string) | undefined> = {
  'auth/account-exists-with-different-credential': (provider) =>
    `${strings('accountElsewhere')}\n${providerLabel(provider === 'google.com' ? 'Apple' : 'Google')}`,
  'auth/user-disabled': () => `${strings('accountBlocked')}\n${strings('signInAsGuest')}`,
};

/** Tells the person why the sign-in has failed, and what helps. `provider` is the one that they have chosen. */
export function denySignIn(error: unknown, provider?: string): void {
  const reason = reasonOf(error);
  const isUnreachable = ['auth/network-request-failed', 'timeout'].includes(reason);
  const message = error instanceof Error ? error.message : String(error);
  deny(isUnreachable ? strings('checkInternetCon') : (OTHER_BUTTON[reason]?.(provider) ?? message));
}

/** Signs in a new guest. Null when this has failed; a message has then told the person. */
export const onSignInWithAnonymously = (): Promise<EFormUser | null> =>
  getEdition() === 'global' ? signInToCloud(({ auth, signInAnonymously }) => signInAnonymously(auth)) : signInToServices();

/** Signs in with a credential of Google or Apple. Null when this has failed; a message has then told the person. */
export const onSignInWithSocialCredential = (credential: AuthCredential): Promise<EFormUser | null> =>
  signInToCloud(({ auth, signInWithCredential }) => signInWithCredential(auth, credential), credential.providerId);

async function signInToCloud(signIn: (cloud: Cloud) => Promise<SignInResult>, provider?: string): Promise<EFormUser | null> {
  const { action } = useAuthStore.getState();
  forgetLeft();
  action.setProcess(true);
  try {
    const cloud = await openFreeCloud();
    const result = await signIn(cloud);
    enterFromCloud(result.user);
    const account = await readAccount(cloud, result);
    await raceTimeOut(cloud.setDoc(cloud.doc(cloud.eFormUserRef(), account.key), account, { merge: true }));
    if (cloud.auth.currentUser?.uid !== account.key) return null;
    action.setUser(account);
    return account;
  } catch (error) {
    denySignIn(error, provider);
    return null;
  } finally {
    action.setProcess(false);
  }
}

/** Builds the account's record from the result of the sign-in. Undefined fields leave the stored values as they are. */
async function readAccount({ getAdditionalUserInfo }: Cloud, result: SignInResult): Promise<EFormUser> {
  const { user } = result;
  const information = getAdditionalUserInfo(result);
  const profile = (information?.profile ?? {}) as ProviderProfile;
  const picture = typeof profile.picture === 'object' ? profile.picture.data?.url : profile.picture;
  const names = [profile.family_name || profile.last_name, profile.given_name || profile.first_name];
  return {
    key: user.uid,
    socialPhotoUrl: await storeProfilePhoto(user.uid, picture || user.photoURL),
    email: user.email || profile.email || undefined,
    // Apple tells the name only at the first sign-in.
    fullName: names.filter(Boolean).join(' ') || (information?.isNewUser ? '' : undefined),
  };
}

async function signInToServices(): Promise<EFormUser | null> {
  const { action } = useAuthStore.getState();
  forgetLeft();
  action.setProcess(true);
  try {
    const guest = await arrivalApiService.signIn();
    if (!guest) throw new Error('The services signed nobody in');
    const configuration = await arrivalApiService.getData<AppConfig>(API_ENDPOINT.EFORM_SETTING);
    const account: EFormUser = { key: guest.localId, email: guest.email, fullName: guest.displayName ?? '' };
    enter({ user: account, userCredential: null });
    action.setConfig(configuration?.data ?? null);
    // Also sign in to the cloud, because some records of this edition are stored there.
    openCloud().then(loginWithToken, (error: unknown) => logFailure('The cloud could not be reached', error));
    return account;
  } catch (error) {
    logFailure('The guest could not be signed in', error);
    arrivalApiService.signOut();
    deny('Unexpected error has occur');
    return null;
  } finally {
    action.setProcess(false);
  }
}

const REFUSAL = 'ដំណើរ\u200bការ\u200bត្រូវ\u200bបាន\u200bបដិសេធ';
const REFUSAL_REASONS: Record<string, string | undefined> = {
  'auth/user-not-found': 'ពុំឃើញមានគណនីសម្រាប់អត្តលេខនេះទេ',
  'auth/wrong-password': 'ខុសពាក្យសម្ងាត់',
};

/** Signs in an officer. False when this has failed; a message has then told them. */
export async function signInWithEmailPassword(policeId: string, password: string): Promise<boolean> {
  forgetLeft();
  try {
    const { auth, signInWithEmailAndPassword } = await openFreeCloud();
    const { user } = await signInWithEmailAndPassword(auth, `${policeId.trim()}@${settings.policeMailDomain}`, password);
    enterFromCloud(user);
    return true;
  } catch (error) {
    logFailure('The officer could not be signed in', error);
    showAlert(REFUSAL, REFUSAL_REASONS[reasonOf(error)] ?? 'ចូលគណនីពុំបានសម្រេច។');
    return false;
  }
}
