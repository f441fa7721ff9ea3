import { refusesPassport } from '@/app/modules/travel_rules';
import type { Edition } from '@/shared/domain/edition';
import type { Profile } from '@/shared/domain/records/traveller';
import type { SelectProfileParams } from '@/shared/routeParameters/travellers';
import { openRoute, type RouteOpener } from '@/shared/routes';

/** Carries the chosen traveller on to what the list was opened for. */
export function onChoose(
  navigation: RouteOpener,
  profile: Pick<Profile, 'key' | 'passportExpiry' | 'passportExpiryKey'>,
  params: SelectProfileParams,
  edition: Edition,
): void {
  const { cardType, isSelectMember, eVisaOnline, is_submit_visa, is_submit_arrival, visaKey, visa_code, formKey, is_copy } = params;
  const selectedProfileKey = profile.key;
  const isVisa = Boolean(eVisaOnline || is_submit_visa || visaKey);
  const isArrival = Boolean(cardType || is_submit_arrival || formKey);

  if ((isVisa || isArrival || isSelectMember) && refusesPassport(profile)) return;
  if (isVisa) {
    openRoute(navigation, 'APPLY_VISA_FORM', { selectedProfileKey, visa_code, is_copy });
  } else if (isArrival) {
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
