/*
 * Works out which other answers of a group's form follow an edit. Edited members pass the first
 * member's details up to the group, while an edit of another field also goes down to the first
 * member.
 */
import { followStay } from '@/app/modules/required_fields';
import { followArrival } from '@/shared/domain/forms/dependentAnswers';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { tellLeader } from '@/shared/domain/groups/groupContact';
import { isCitizen } from '@/shared/domain/travellers/travellerShapes';
import { contactOf, kindOf } from './openingValues';

/** The group's own answers that change with its first member. */
function followLeader({ members, isKhmerCitizen }: FormValues, former: FormValues): Partial<FormValues> {
  const [leader, formerLeader] = [members?.[0], former.members?.[0]];
  // Members are compared as objects: an edited copy of the same person still passes on its contact
  // details.
  if (!leader || leader === formerLeader) return {};
  const isOther = leader.profile_key !== formerLeader?.profile_key && isCitizen(leader) !== Boolean(isKhmerCitizen);
  return { ...contactOf(leader), ...(isOther && kindOf(isCitizen(leader))) };
}

/** Other values that change together with a field of the group's form. */
export function followGroup(field: keyof FormValues, values: FormValues, former: FormValues): Partial<FormValues> {
  if (field === 'members') return { ...followLeader(values, former), ...followStay(values) };
  const changes = followArrival(field, values, former);
  // The dependent changes are handed over too, so that the first member learns of them together
  // with the edited field.
  return { ...changes, ...tellLeader(values, { [field]: values[field], ...changes }) };
}
