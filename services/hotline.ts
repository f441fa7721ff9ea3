import { encryptWithPassphrase } from '@/platform/cipher';
import { isAndroid, isIOS } from '@/platform/device';
import { logFailure } from '@/platform/logFailure';
import { settings } from '@/platform/settings';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { showAlert } from '@/shared/ui/popups/alerts';
import { askServer } from './backend/askServer';
import { arrivalApiService } from './rest/clients';
import { useAuthStore } from './session/store';

/** The pages of the hotline's website, with the names that the hotline uses for them. */
const HOTLINE_PAGES = { HELP_CENTER: 'overview', POLICE_REPORT: 'feedback', COMPLAINT: 'complaint', QUESTION: 'question' } as const;

export type HotlinePage = keyof typeof HOTLINE_PAGES;

const { site, passphrase, clientId } = settings.hotline;

const SYSTEM = isAndroid ? 'ANDROID' : isIOS ? 'IOS' : 'WEB';

/** Says who calls, encrypted so that only the hotline can read it. */
const encryptedIdentity = (uid = 'guest') =>
  encryptWithPassphrase(`${uid}_${clientId}_MOBILE_${SYSTEM}`, useAuthStore.getState().config?.hotline_key || passphrase);

/** The hotline needs the values in the order in which they are given. */
const addressOf = (values: Record<string, string>) => `${site}/user-dashboard/?${new URLSearchParams(values).toString()}`;

/** The address of a hotline page for whoever is signed in. The address contains a token, so never log or show it. */
const getHotlineLink = askServer({
  global: async ({ auth, getIdToken }, page: HotlinePage) => {
    await auth.authStateReady();
    const person = auth.currentUser;
    const token = person ? await raceTimeOut(getIdToken(person, true)) : '';
    return addressOf({ params: encryptedIdentity(person?.uid), token, redirect: HOTLINE_PAGES[page] });
  },
  mainland: async (_service, page: HotlinePage) => addressOf({ token: arrivalApiService.accessToken ?? '', redirect: HOTLINE_PAGES[page] }),
});

/** Opens a page of the hotline. If the person has opened another screen meanwhile, they stay there. */
export async function openHotlinePage(navigation: Pick<Navigation, 'dispatch' | 'isFocused'>, page: HotlinePage, title: string): Promise<void> {
  try {
    const link = await getHotlineLink(page);
    if (navigation.isFocused()) openRoute(navigation, 'WEB_VIEW', { link, hideRoute: true, onlyTitleDisplay: true, isNormal: true, onlyTitle: title });
  } catch (error) {
    logFailure('The hotline can’t be told who asks', error);
    if (navigation.isFocused()) showAlert(strings('Somethingwentwrongpleasetryagain'));
  }
}
