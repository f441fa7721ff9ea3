import { todayKey } from '@/services/today';
import type { FormErrors, FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { isLeftRefused } from '@/shared/domain/groups/groupMembers';
import type { DayKey } from '@/shared/domain/records/values';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { hasArrived } from '@/shared/domain/statuses/statuses';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { isHandedIn } from '@/shared/domain/visas/visaProgress';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { toDateKey } from '@/shared/utilities/dates';

type Traveller = Pick<TravellerDetail, 'passportExpiryKey' | 'passportExpiry'>;

/** Nobody can travel with a passport on its last day or later. */
const isPassportExpired = ({ passportExpiryKey, passportExpiry }: Traveller, day: DayKey = todayKey()): boolean =>
  (passportExpiryKey || toDateKey(passportExpiry) || Infinity) <= day;

/** Once the officers have a member's application, the passport in it stays. */
const isPassportOpen = (member: GroupMember): boolean => !isHandedIn({ status: member.visaStatus });

/** Whether a member has to renew their passport. */
export const needsNewPassport = (member: GroupMember): boolean => isPassportOpen(member) && isPassportExpired(member);

/** Refuses a day of the journey on which the passport of a traveller has expired: of one person, or of a member whom this form concerns. */
const onTheDay =
  (field: 'dateOfArrival' | 'intendedDateOfEntry', isConcerned: (member: GroupMember) => boolean) =>
  (values: FormValues): FormErrors => {
    const { members = [] } = values;
    const day = toDateKey(values[field]);
    const expired = day && (members.length > 0 ? members.filter(isConcerned) : [values]).find((traveller) => isPassportExpired(traveller, day));
    return expired ? { [field]: `${members.length > 0 ? withColon(fullName(expired)) : ''}${strings('passportEndsBeforeDay')}` } : {};
  };

export const checkPassportOnArrival = onTheDay('dateOfArrival', (member) => !hasArrived(member) && !isLeftRefused(member));
export const checkPassportOnEntry = onTheDay('intendedDateOfEntry', isPassportOpen);

/** Tells somebody that their passport has expired, and returns whether that is so. `onClose` runs when they have read it. */
export function warnIfPassportExpired(traveller: Traveller, onClose?: () => void): boolean {
  const isExpired = isPassportExpired(traveller);
  if (isExpired) showAlert(strings('Passportexpired'), strings('Passportexpired'), [{ text: strings('ok'), style: 'cancel', onPress: onClose }]);
  return isExpired;
}
