import { keysOf, pickPresent } from '@/shared/utilities/fields';
import type { FormValues, GroupMember } from '../forms/formValues';
import { CONTACT, type TravellerDetail } from '../records/traveller';
import { phoneNumberOf } from '../travellers/travellerShapes';

/** A group is reached through its first member. So what its form asks about one traveller is that member's answer, and goes into their row. */
export function tellLeader({ members = [] }: FormValues, changes: FormValues): Pick<FormValues, 'members'> {
  const contact = pickPresent(changes, ...keysOf(CONTACT));
  const [leader, ...others] = members;
  const typed = keysOf(contact);
  return leader && typed.length > 0 ? { members: [{ ...leader, ...contact, typed: [...new Set([...(leader.typed ?? []), ...typed])] }, ...others] } : {};
}

/**
 * The telephone number for a member's row. Children often have none: then their row gets the first member's number, so that the whole family is found
 * by one number. `former` is the first member's stored row: whoever has got the number from there also gets the new one.
 */
export function phoneOfMember(member: TravellerDetail, leader: GroupMember | undefined, former: TravellerDetail | undefined) {
  const own = phoneNumberOf(member);
  const { phoneCountryCode, phoneNumber } = own && own !== phoneNumberOf(former ?? {}) ? member : (leader ?? member);
  return { phoneCountryCode, phoneNumber };
}
