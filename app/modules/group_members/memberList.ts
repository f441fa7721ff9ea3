import type { StepForm } from '@/app/modules/form';
import { choiceOf, isFixed } from '@/shared/domain/applications/fixedVisa';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { type FormErrors, type FormValues, type GroupMember, isMissing, REQUIRED } from '@/shared/domain/forms/formValues';
import { findMember, isLeftRefused, statusAfterChoice } from '@/shared/domain/groups/groupMembers';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { isGranted, isRefused } from '@/shared/domain/visas/visaProgress';
import { strings, withColon } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';

/** The list of travellers in a group. The group's form keeps it as `members`, with each traveller once. */

type Members = readonly GroupMember[];

/** Adds a member. If the member is already in the group, they keep their place and the keys of their stored rows. */
export function putMember(members: Members, member: GroupMember): GroupMember[] {
  const former = findMember(members, member);
  if (!former) return [...members, member];
  return members.map((entry) => (entry === former ? { ...former, ...member, visaStatus: statusAfterChoice(member, former) } : entry));
}

export const takeOut = (members: Members, { profile_key }: GroupMember): GroupMember[] => members.filter((member) => member.profile_key !== profile_key);

/**
 * A member's applications among the device's rows. The device may learn later than the form what the officers have decided. So a refused member has
 * applied again only if the refused row is there, too.
 */
function applicationsOf(member: GroupMember, visas: readonly VisaMovement[]): readonly VisaMovement[] {
  if (!isRefused({ status: member.visaStatus })) return visas.filter(({ key }) => key === member.visa_key);
  const ofDeclaration = isLeftRefused(member) ? visas.filter(({ arrival_movement_key }) => arrival_movement_key === member.arrival_key) : [];
  return ofDeclaration.some(isRefused) ? ofDeclaration : [];
}

/** A member with the visa that was paid for on another device. Returns the same object if the form knows that already. */
export function withBoughtVisa(member: GroupMember, visas: readonly VisaMovement[]): GroupMember {
  const visa = !isGranted({ status: member.visaStatus }) && applicationsOf(member, visas).find((row) => isFixed(row));
  return !visa || visa.status?.key === member.visaStatus?.key ? member : { ...member, ...choiceOf(visa), visa_key: visa.key, visaStatus: visa.status };
}

/**
 * Joins the stored members with those that were typed before the form was closed. Call this function when a group's form has read the stored group:
 * the form then already holds the typed members.
 */
export function mergeTyped({ store, set }: StepForm, { members: stored }: FormValues, merge?: (stored: Members, typed: Members) => GroupMember[]): void {
  const { members: typed } = store.getState().values;
  if (stored && typed && merge) set('members', merge(stored, typed));
}

/** Whether a member's own form has to be opened again, for instance because a file was lost when the app ended. */
export type LacksSomething = (member: GroupMember, group: Members) => boolean;

const NOBODY = 'selectAtLeastOneMember';

/** Checks that a group has members, and that the answers of all of them are complete. */
export function checkMembers({ members = [] }: FormValues, lacksSomething: LacksSomething): FormErrors {
  if (isMissing(members)) return { members: NOBODY };
  const lacking = members.filter((member) => lacksSomething(member, members));
  const refused = lacking.find(isLeftRefused);
  if (refused) return { members: `${withColon(fullName(refused))}${strings('visaRefusedChoose')}` };
  return lacking.length > 0 ? { members: REQUIRED } : {};
}

/** The message when something is missing, in the forms of groups and of their members. */
export function refuseGroup(errors: FormErrors): { text: TextKey } | undefined {
  if (errors.members === NOBODY) return { text: NOBODY };
  return Object.values(errors).includes(REQUIRED) ? { text: 'Pleasefillintherequiredinformation' } : undefined;
}
