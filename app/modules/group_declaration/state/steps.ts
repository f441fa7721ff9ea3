import { findErrors, type StepRules } from '@/app/modules/form';
import { checkMembers } from '@/app/modules/group_members';
import {
  checkAnswers,
  checkArrivalDay,
  checkPassportOnArrival,
  checkPhone,
  checkStay,
  checkVisaEnd,
  type GroupArrivalStep,
  type MemberArrivalStep,
  needsNewPassport,
  paymentPause,
  validateGroupArrivalForm,
  validateMemberArrivalForm,
} from '@/app/modules/required_fields';
import { hasNothingToPay, payersOf } from '@/shared/domain/bills/amounts';
import type { Edition } from '@/shared/domain/edition';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { isLeftRefused, isMemberHandedIn, isVisaSettled } from '@/shared/domain/groups/groupMembers';
import { hasArrived } from '@/shared/domain/statuses/statuses';
import { isCitizen } from '@/shared/domain/travellers/travellerShapes';

const MEMBER_STEPS = ['visa', 'health', 'customs', 'review'] as const satisfies readonly MemberArrivalStep[];

/** The steps that each member answers for themselves. Citizens don't need the visa step. */
export const memberArrivalSteps: (StepRules & { id: MemberArrivalStep })[] = MEMBER_STEPS.map((id) => ({
  id,
  required: (values) => validateMemberArrivalForm(values, id),
  check: id === 'health' ? checkAnswers : id === 'visa' ? checkVisaEnd : undefined,
  isShown: (values) => id !== 'visa' || !(values.isKhmerCitizen || isVisaSettled(values)),
}));

/**
 * Whether a member's form has to be opened again. Members have already confirmed their answers, but a file may have been lost since. Refused members and
 * those who have arrived don't hold up the others.
 */
export function lacksSomething(member: GroupMember, group: readonly GroupMember[]): boolean {
  if (hasArrived(member) || (isLeftRefused(member) && group.some(isMemberHandedIn))) return false;
  const values: FormValues = { ...member, isKhmerCitizen: isCitizen(member), isConfirmed: true };
  return needsNewPassport(member) || memberArrivalSteps.some((step) => step.isShown?.(values) && Object.keys(findErrors(step, values)).length > 0);
}

const GROUP_STEPS = ['group', 'period', 'travel', 'accommodation', 'places', 'payment'] as const satisfies readonly GroupArrivalStep[];

const isPaidHere = (values: FormValues) => !values.isKhmerCitizen && !(values.members?.length && hasNothingToPay(payersOf(values)));

/** The steps that the group answers once for everybody. */
export const groupArrivalSteps = (edition: Edition): (StepRules & { id: GroupArrivalStep })[] =>
  GROUP_STEPS.map((id) => ({
    id,
    required: (values) => validateGroupArrivalForm(values, id),
    check: (values) => ({
      ...(id === 'period' && { ...checkStay(values), ...checkPassportOnArrival(values), ...checkArrivalDay(values) }),
      // In the global edition this page also asks for the phone number.
      ...(id === 'period' && edition === 'global' && checkPhone(values)),
      ...checkMembers(values, lacksSomething),
    }),
    pause: id === 'payment' ? paymentPause : undefined,
    isShown: (values) => id !== 'payment' || isPaidHere(values),
  }));
