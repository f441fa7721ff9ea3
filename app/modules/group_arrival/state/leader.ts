import { followArrival } from '@/app/modules/arrival_form';
import type { GroupMember } from '@/shared/domain/builders/formSave';
import type { FormValues } from '@/shared/domain/formValues';
import { pickFields } from '@/shared/utilities/fields';

/** A group is reached through the first of its members: what its form says of occupation and phone is theirs. */

const CONTACT = ['occupationOption', 'occupation', 'phoneCountryCode', 'phoneNumber'] as const;

export const contactOf = (leader: GroupMember | undefined): FormValues => pickFields(leader, ...CONTACT);

/** What a change in a group's form brings with it. */
export function followGroup(field: keyof FormValues, values: FormValues, former: FormValues): Partial<FormValues> {
  const [leader, ...others] = values.members ?? [];
  if (field === 'members') return leader?.profile_key === former.members?.[0]?.profile_key ? {} : contactOf(leader);
  const changes = followArrival(field, values, former);
  if (!leader || !CONTACT.some((name) => name === field)) return changes;
  return { ...changes, members: [{ ...leader, ...contactOf({ ...values, ...changes } as GroupMember) }, ...others] };
}
