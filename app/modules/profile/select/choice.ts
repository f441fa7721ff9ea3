/*
 * Turns the parameters with which the list was opened into the next step. purposeOf passes the
 * purpose on to the form of a new traveller, and onChoose opens a screen for an existing one. Both
 * rely on isForVisa, so they agree on what counts as a visa application.
 */
import { warnIfPassportExpired } from '@/app/modules/required_fields';
import type { Edition } from '@/shared/domain/edition';
import type { Profile } from '@/shared/domain/records/traveller';
import type { NewProfileParams, SelectProfileParams } from '@/shared/routeParameters/travellers';
import { openRoute, type RouteOpener } from '@/shared/routes';
import { pickPresent } from '@/shared/utilities/fields';

const isForVisa = ({ eVisaOnline, is_submit_visa, visaKey }: SelectProfileParams): boolean => Boolean(eVisaOnline || is_submit_visa || visaKey);

/** The purpose for which the list was opened, for the form of a new traveller. */
export const purposeOf = (params: SelectProfileParams): NewProfileParams => ({
  ...pickPresent(params, 'cardType', 'is_submit_arrival', 'formKey', 'is_copy', 'isSelectMember'),
  isVisaForm: isForVisa(params),
});

/** Opens the screen for which a traveller was to be chosen, with the chosen one. */
export function onChoose(
  navigation: RouteOpener,
  profile: Pick<Profile, 'key' | 'passportExpiry' | 'passportExpiryKey'>,
  params: SelectProfileParams,
  edition: Edition,
): void {
  const { cardType, isSelectMember, is_submit_arrival, visa_code, formKey, is_copy } = params;
  const selectedProfileKey = profile.key;
  const isVisa = isForVisa(params);
  const isArrival = Boolean(cardType || is_submit_arrival || formKey);

  // Without a purpose the check is skipped, so the details of a traveller with an expired passport
  // can still be opened.
  if ((isVisa || isArrival || isSelectMember) && warnIfPassportExpired(profile)) return;
  // Visa comes first: with both visaKey and cardType set, the visa form opens.
  if (isVisa) {
    openRoute(navigation, 'APPLY_VISA_FORM', { selectedProfileKey, visa_code, is_copy });
  } else if (isArrival) {
    // In the mainland edition, a call with only formKey gets formType 'FOREIGN', and cardType
    // 'CAM' gives 'CAM'. Elsewhere the field is left out.
    openRoute(navigation, 'APPLY_ARRIVAL_FORM', {
      selectedProfileKey,
      visa_code,
      formKey,
      is_copy,
      ...(edition === 'mainland' && { formType: cardType ?? 'FOREIGN' }),
    });
  } else {
    openRoute(navigation, 'DETAIL_PROFILE_INFO', { selectedProfileKey, cardType });
  }
}
