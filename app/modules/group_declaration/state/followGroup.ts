import { followArrival } from '@/app/modules/declaration_form';
import type { GroupMember } from '@/shared/domain/builders/formSave';
import type { FormValues } from '@/shared/domain/formValues';
import { CONTACT, contactOf } from './openingValues';

/** What a change in a group's form brings with it. */
export function followGroup(field: keyof FormValues, values: FormValues, former: FormValues): Partial<FormValues> {
  const [leader, ...others] = values.members ?? [];
  if (field === 'members') return leader?.profile_key === former.members?.[0]?.profile_key ? {} : contactOf(leader);
  const changes = followArrival(field, values, former);
  if (!leader || !CONTACT.some((name) => name === field)) return changes;
  return { ...changes, members: [{ ...leader, ...contactOf({ ...values, ...changes } as GroupMember) }, ...others] };
}
