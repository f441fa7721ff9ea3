import { followArrival } from '@/shared/domain/forms/dependentAnswers';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { tellLeader } from '@/shared/domain/groups/groupContact';
import { isCitizen } from '@/shared/domain/travellers/travellerShapes';
import { contactOf, kindOf } from './openingValues';

/** Other values that change together with a field of the group's form. */
export function followGroup(field: keyof FormValues, values: FormValues, former: FormValues): Partial<FormValues> {
  if (field === 'members') {
    const [leader, formerLeader] = [values.members?.[0], former.members?.[0]];
    if (!leader || leader === formerLeader) return {};
    const isOther = leader.profile_key !== formerLeader?.profile_key && isCitizen(leader) !== Boolean(values.isKhmerCitizen);
    return { ...contactOf(leader), ...(isOther && kindOf(isCitizen(leader))) };
  }
  const changes = followArrival(field, values, former);
  return { ...changes, ...tellLeader(values, { [field]: values[field], ...changes }) };
}
