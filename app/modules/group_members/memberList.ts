import type { StepForm } from '@/app/modules/form';
import { type FormErrors, type FormValues, type GroupMember, isMissing, REQUIRED } from '@/shared/domain/forms/formValues';
import { findMember, isLeftRefused } from '@/shared/domain/groups/groupMembers';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { strings, withColon } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';

/** Who travels in a group. Its form holds them as `members`, each traveller once. */

type Members = readonly GroupMember[];

/** With another visa it is another application, which has no status yet. */
const visaStatus = (former: GroupMember, member: GroupMember) => (former.visaOption?.key === member.visaOption?.key ? former.visaStatus : null);

/** Adds a member. One who is there already keeps their place, and what only the stored rows know. */
export function putMember(members: Members, member: GroupMember): GroupMember[] {
  const former = findMember(members, member);
  if (!former) return [...members, member];
  return members.map((entry) => (entry === former ? { ...former, ...member, visaStatus: visaStatus(former, member) } : entry));
}

export const takeOut = (members: Members, { profile_key }: GroupMember): GroupMember[] => members.filter((member) => member.profile_key !== profile_key);

/** To be called when a group's form has read what is stored: what was typed before it was closed stands in it already. */
export function mergeTyped({ store, set }: StepForm, { members: stored }: FormValues, merge?: (stored: Members, typed: Members) => GroupMember[]): void {
  const { members: typed } = store.getState().values;
  if (stored && typed && merge) set('members', merge(stored, typed));
}

/** Whether a member's own form has to be opened again, as when a file was lost with the end of the app. */
export type LacksSomething = (member: GroupMember, group: Members) => boolean;

const NOBODY = 'selectAtLeastOneMember';

/** A group has members, and nothing of them is missing. */
export function checkMembers({ members = [] }: FormValues, lacksSomething: LacksSomething): FormErrors {
  if (isMissing(members)) return { members: NOBODY };
  const lacking = members.filter((member) => lacksSomething(member, members));
  const refused = lacking.find(isLeftRefused);
  if (refused) return { members: `${withColon(fullName(refused))}${strings('visaRefusedChoose')}` };
  return lacking.length > 0 ? { members: REQUIRED } : {};
}

/** What the forms of groups and of their members say of what is missing. */
export function refuseGroup(errors: FormErrors): { text: TextKey } | undefined {
  if (errors.members === NOBODY) return { text: NOBODY };
  return Object.values(errors).includes(REQUIRED) ? { text: 'Pleasefillintherequiredinformation' } : undefined;
}
