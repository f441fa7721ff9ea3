import { logFailure } from '@/platform/logFailure';
import { sayFailed } from '@/services/session/ended';
import { type FormErrors, isMissing, REQUIRED } from '@/shared/domain/forms/formValues';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { showAlert } from '@/shared/ui/popups/alerts';
import { toNationalNumber } from '@/shared/utilities/phoneNumbers';
import { checkVisaOnline } from '../serverRecords';

export type VisaSearch = Pick<TravellerDetail, 'passportNumber' | 'phoneCountryCode' | 'phoneNumber'>;

const FIELDS = ['phoneCountryCode', 'phoneNumber', 'passportNumber'] as const;

/** The possible lengths of a phone number, with or without the zero at its beginning. */
const PHONE = /^\d{8,15}$/;

/** The fields that are missing or wrong, without which there can be no search. */
export function searchErrors(search: VisaSearch): FormErrors<VisaSearch> {
  const number = toNationalNumber(search.phoneNumber ?? '', search.phoneCountryCode?.callingCode);
  const wrong = PHONE.test(number) ? {} : { phoneNumber: strings('Invalidphonenumber') };
  return { ...wrong, ...Object.fromEntries(FIELDS.filter((field) => isMissing(search[field])).map((field) => [field, REQUIRED])) };
}

/**
 * Shows the visa for a passport and phone number, or tells the person why not. The message is the same whichever of the two is wrong, so that nobody
 * can find out one of them.
 */
export async function lookUpVisa(search: VisaSearch, navigation: Pick<Navigation, 'dispatch' | 'isFocused'>): Promise<void> {
  const reasons = Object.values(searchErrors(search));
  if (reasons.length > 0) {
    showAlert(strings('accessDenied'), reasons.includes(REQUIRED) ? strings('Pleasefillintherequiredinformation') : reasons.join('\n'));
    return;
  }
  try {
    const data = await checkVisaOnline(search.passportNumber ?? '', search.phoneNumber ?? '', search.phoneCountryCode ?? null);
    // If the person has left the screen in the meantime, nothing opens.
    if (!navigation.isFocused()) return;
    if (data) openRoute(navigation, 'VISA_FOUND_MODAL', { data });
    else showAlert(strings('accessDenied'), strings('VisaNotFound'));
  } catch (error) {
    logFailure('The visa could not be looked for', error);
    if (navigation.isFocused()) sayFailed(strings('Somethingwentwrongpleasetryagain'));
  }
}
