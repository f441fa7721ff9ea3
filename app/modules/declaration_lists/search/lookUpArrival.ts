/*
 * Checks a search for a traveller's declaration field by field, then asks the records service for
 * a match. A match with a header key replaces the current screen with the summary; each other
 * ending shows a message instead. The returned boolean speaks of the input alone, not of whether a
 * declaration was found.
 */
import { StackActions } from '@react-navigation/native';
import { checkPhone } from '@/app/modules/required_fields';
import { logFailure } from '@/platform/logFailure';
import { type FormErrors, isMissing, REQUIRED } from '@/shared/domain/forms/formValues';
import { sayFailed } from '@/services/session/ended';
import { checkUpdateArrival } from '@/services/records/arrivalSearches';
import { validFrom } from '@/services/records/validity';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { strings } from '@/shared/i18n/catalogue';
import type { RouteOpener } from '@/shared/routes';
import { showAlert } from '@/shared/ui/popups/alerts';

export type ArrivalSearch = Pick<TravellerDetail, 'passportNumber' | 'nationality' | 'phoneCountryCode' | 'phoneNumber'>;

const FIELDS = ['passportNumber', 'nationality', 'phoneCountryCode', 'phoneNumber'] as const;

/** The fields that are missing or wrong, without which there can be no search. */
export const searchErrors = (search: ArrivalSearch): FormErrors<ArrivalSearch> => ({
  ...checkPhone(search),
  ...Object.fromEntries(FIELDS.filter((field) => isMissing(search[field])).map((field) => [field, REQUIRED])),
});

/** Replaces the search screen with the traveller's latest declaration, or tells why there is none. False when a field is empty or wrong. */
export async function lookUpArrival(search: ArrivalSearch, navigation: RouteOpener): Promise<boolean> {
  const reasons = Object.values(searchErrors(search));
  if (reasons.length > 0) {
    // One missing field is enough for the general message. The separate reasons, one to a line,
    // are shown only when no field is missing.
    showAlert(strings('invalid'), reasons.includes(REQUIRED) ? strings('Pleasefillallrequiredfields') : reasons.join('\n'));
    return false;
  }
  try {
    // The empty object lets a nullish answer be destructured, so no record and a record without a
    // header key both end in the 'notFound' alert.
    const { headerKey, key } = (await checkUpdateArrival(search, validFrom())) ?? {};
    if (headerKey) navigation.dispatch(StackActions.replace('DETAIL_SUMMIT_INFO', { selectedSubmissionKey: headerKey, travellerKey: key }));
    else showAlert(strings('notFound'), strings('pleaseCheckAndTryAgain'));
  } catch (error) {
    logFailure('The declaration could not be looked for', error);
    sayFailed(strings('Somethingwentwrongpleasetryagain'));
  }
  // Also reached after an empty answer or a caught failure, so true means only that the fields
  // passed.
  return true;
}
