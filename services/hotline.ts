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

/** The pages of the hotline's web app, by the names that it gives them. */
const HOTLINE_PAGES = { HELP_CENTER: 'overview', POLICE_REPORT: 'feedback', COMPLAINT: 'complaint', QUESTION: 'question' } as const;

export type HotlinePage = keyof typeof HOTLINE_PAGES;

const { site, passphrase, clientId } = settings.hotline;

const SYSTEM = isAndroid ? 'ANDROID' : isIOS ? 'IOS' : 'WEB';

/** Who calls, for the hotline's eyes only. */
const identityOf = (uid = 'guest') => encryptWithPassphrase(`${uid}_${clientId}_MOBILE_${SYSTEM}`, useAuthStore.getState().config?.hotline_key || passphrase);

/** The hotline reads these values in this order. */
const addressOf = (values: Record<string, string>) => `${site}/user-dashboard/?${new URLSearchParams(values).toString()}`;

/** The address of a hotline page for whoever is signed in. It holds a token: nobody may log it, and no screen shows it. */
const getHotlineLink = askServer({
  global: async ({ auth, getIdToken }, page: HotlinePage) => {
    await auth.authStateReady();
    const person = auth.currentUser;
    const token = person ? await raceTimeOut(getIdToken(person, true)) : '';
    return addressOf({ params: identityOf(person?.uid), token, redirect: HOTLINE_PAGES[page] });
  },
  mainland: async (_service, page: HotlinePage) => addressOf({ token: arrivalApiService.accessToken ?? '', redirect: HOTLINE_PAGES[page] }),
});

/** Opens a page of the hotline under its title. Who has gone on meanwhile stays there. */
export async function openHotlinePage(navigation: Pick<Navigation, 'dispatch' | 'isFocused'>, page: HotlinePage, title: string): Promise<void> {
  try {
    const link = await getHotlineLink(page);
    if (navigation.isFocused()) openRoute(navigation, 'WEB_VIEW', { link, hideRoute: true, onlyTitleDisplay: true, isNormal: true, onlyTitle: title });
  } catch (error) {
    logFailure('The hotline can’t be told who asks', error);
    if (navigation.isFocused()) showAlert(strings('Somethingwentwrongpleasetryagain'));
  }
}
