import { todayKey } from '@/services/today';
import type { GroupMember } from '@/shared/domain/forms/formValues';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { isHandedIn } from '@/shared/domain/visas/visaProgress';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { toDateKey } from '@/shared/utilities/dates';

type Traveller = Pick<TravellerDetail, 'passportExpiryKey' | 'passportExpiry'>;

/** Nobody can travel with a passport on its last day or later. */
const isPassportExpired = ({ passportExpiryKey, passportExpiry }: Traveller): boolean =>
  (passportExpiryKey || toDateKey(passportExpiry) || Infinity) <= todayKey();

/** Whether a member has to renew their passport. Once the officers have the member's application, the passport in it stays. */
export const needsNewPassport = (member: GroupMember): boolean => !isHandedIn({ status: member.visaStatus }) && isPassportExpired(member);

/** Tells somebody that their passport has expired, and returns whether that is so. `onClose` runs when they have read it. */
export function warnIfPassportExpired(traveller: Traveller, onClose?: () => void): boolean {
  const isExpired = isPassportExpired(traveller);
  if (isExpired) showAlert(strings('Passportexpired'), strings('Passportexpired'), [{ text: strings('ok'), style: 'cancel', onPress: onClose }]);
  return isExpired;
}
