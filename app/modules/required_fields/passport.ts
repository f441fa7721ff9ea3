import { todayKey } from '@/services/today';
import type { GroupMember } from '@/shared/domain/forms/formValues';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { isHandedIn } from '@/shared/domain/visas/visaProgress';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { toDateKey } from '@/shared/utilities/dates';

type Traveller = Pick<TravellerDetail, 'passportExpiryKey' | 'passportExpiry'>;

/** Nobody travels with a passport on its last day or later. */
const isPassportExpired = ({ passportExpiryKey, passportExpiry }: Traveller): boolean =>
  (passportExpiryKey || toDateKey(passportExpiry) || Infinity) <= todayKey();

/** The officers have a member's application with the passport of then. */
export const needsNewPassport = (member: GroupMember): boolean => !isHandedIn({ status: member.visaStatus }) && isPassportExpired(member);

/** Says so where somebody can't go on with their passport. False when they can. */
export function refusesPassport(traveller: Traveller, onClose?: () => void): boolean {
  const isRefused = isPassportExpired(traveller);
  if (isRefused) showAlert(strings('Passportexpired'), strings('Passportexpired'), [{ text: strings('ok'), style: 'cancel', onPress: onClose }]);
  return isRefused;
}
