import { followArrival } from '@/shared/domain/forms/dependentAnswers';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { isCitizen } from '@/shared/domain/travellers/travellerShapes';
import { CONTACT, contactOf, kindOf } from './openingValues';

/** Other values that change together with a field of the group's form. */
export function followGroup(field: keyof FormValues, values: FormValues, former: FormValues): Partial<FormValues> {
  const [leader, ...others] = values.members ?? [];
  if (field === 'members') {
    if (!leader || leader.profile_key === former.members?.[0]?.profile_key) return {};
    const isOther = isCitizen(leader) !== Boolean(values.isKhmerCitizen);
    return { ...contactOf(leader), ...(isOther && kindOf(isCitizen(leader))) };
  }
  const changes = followArrival(field, values, former);
  if (!leader || !CONTACT.some((name) => name === field)) return changes;
  return { ...changes, members: [{ ...leader, ...contactOf({ ...values, ...changes } as GroupMember) }, ...others] };
}
