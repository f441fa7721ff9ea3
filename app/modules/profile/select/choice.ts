import { strings } from '@/shared/i18n/catalogue';
import type { Edition } from '@/shared/domain/edition';
import type { Profile } from '@/shared/domain/records/traveller';
import type { SelectProfileParams } from '@/shared/routeParameters/travellers';
import { openRoute, type RouteOpener } from '@/shared/routes';
import { showAlert } from '@/shared/ui/alerts';
import { toDateKey } from '@/shared/utilities/dates';

type Traveller = Pick<Profile, 'key' | 'passportExpiry' | 'passportExpiryKey'>;

/** The last day of a passport; null when it has none. */
export const expiryDay = ({ passportExpiry, passportExpiryKey }: Omit<Traveller, 'key'>): number | null => passportExpiryKey || toDateKey(passportExpiry);

export const refuseExpired = () => showAlert(strings('Passportexpired'), strings('Passportexpired'), [{ text: strings('ok'), style: 'cancel' }]);

/** Carries the chosen traveller on to what the list was opened for. On its last day a passport counts as expired. */
export function onChoose(navigation: RouteOpener, profile: Traveller, params: SelectProfileParams, today: number, edition: Edition): void {
  const { cardType, isSelectMember, eVisaOnline, is_submit_visa, is_submit_arrival, visaKey, visa_code, formKey, is_copy } = params;
  const selectedProfileKey = profile.key;
  const lastDay = expiryDay(profile);

  if (lastDay && lastDay <= today && (cardType || isSelectMember || eVisaOnline)) {
    refuseExpired();
  } else if (eVisaOnline || is_submit_visa || visaKey) {
    openRoute(navigation, 'APPLY_VISA_FORM', { selectedProfileKey, visa_code, is_copy });
  } else if (cardType || is_submit_arrival || formKey) {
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
