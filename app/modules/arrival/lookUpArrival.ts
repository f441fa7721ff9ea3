/*
 * Checks the search fields, asks for a matching declaration as of the given day, and either moves
 * to its details or shows an alert. Failures are caught here, so the caller gets a boolean and no
 * rejected promise from the lookup.
 */
import { StackActions } from '@react-navigation/native';
import { isMissing } from '@/shared/domain/formValues';
import { reasonOf } from '@/services/reasonOf';
import { checkUpdateArrival } from '@/services/records/arrivalSearches';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation } from '@/shared/routes';
import { showAlert } from '@/shared/ui/alerts';
import { toDateKey } from '@/shared/utilities/dates';

export type ArrivalSearch = Pick<TravellerDetail, 'passportNumber' | 'nationality' | 'phoneCountryCode' | 'phoneNumber'>;

/** Puts the traveller's latest declaration in the place of the search, or says why not. False when a field is empty. */
export async function lookUpArrival(search: ArrivalSearch, now: Date, navigation: Pick<Navigation, 'dispatch'>): Promise<boolean> {
  const { passportNumber, nationality, phoneCountryCode, phoneNumber } = search;
  // One missing field is enough to stop before a request is made.
  if ([passportNumber, nationality, phoneCountryCode, phoneNumber].some(isMissing)) {
    showAlert(strings('invalid'), strings('Pleasefillallrequiredfields'));
    return false;
  }
  try {
    const headerKey = (await checkUpdateArrival(search, toDateKey(now)!))?.headerKey;
    // Replacing takes the search off the stack, so going back from the details doesn't return to
    // it.
    if (headerKey) navigation.dispatch(StackActions.replace('DETAIL_SUMMIT_INFO', { selectedSubmissionKey: headerKey }));
    else showAlert(strings('notFound'), strings('pleaseCheckAndTryAgain'));
  } catch (error) {
    console.warn('The declaration could not be looked for:', reasonOf(error));
    showAlert(strings('Somethingwentwrongpleasetryagain'), strings('checkInternetCon'));
  }
  // Also reached after "not found" or an error: true means that the fields were filled, not that
  // something was found.
  return true;
}
