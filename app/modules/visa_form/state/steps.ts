import { findErrors, type StepRules } from '@/app/modules/form';
import { checkMembers } from '@/app/modules/group_members';
import {
  checkEmail,
  checkEntryDay,
  checkPassportOnEntry,
  checkPhone,
  type GroupVisaStep,
  needsNewPassport,
  paymentPause,
  validateGroupVisaForm,
  validateMemberVisaForm,
  validateVisaForm,
  type VisaStep,
} from '@/app/modules/required_fields';
import { hasNothingToPay, payersOf } from '@/shared/domain/bills/amounts';
import { followTrip } from '@/shared/domain/forms/dependentAnswers';
import type { Edition } from '@/shared/domain/edition';
import type { FormErrors, FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { tellLeader } from '@/shared/domain/groups/groupContact';
import { isVisaSettled } from '@/shared/domain/groups/groupMembers';
import { initialVisaForm } from '@/shared/domain/travellers/travellerShapes';
import { isApplication, isPaidInForm } from '@/shared/domain/visas/visaOptionSets';
import { getEdition } from '@/shared/edition';

/** The rules of the forms' steps. */

const VISA_STEPS: readonly VisaStep[] = ['visa', 'travel', 'accommodation', 'review', 'payment'];

/** Checks the page with the first questions. In the mainland edition that page doesn't ask for a telephone number. */
const checkFirstQuestions = (values: FormValues): FormErrors => ({
  ...checkPassportOnEntry(values),
  ...checkEntryDay(values),
  ...checkEmail(values),
  ...(getEdition() === 'global' && checkPhone(values)),
});

const check = (step: VisaStep, values: FormValues, edition: Edition): FormErrors => ({
  ...(step === 'visa' && checkFirstQuestions(values)),
  // An application without a profile would belong to nobody.
  ...(edition === 'global' && !values.profile_key && { profile_key: 'cahesErrorDescription' }),
});

/** The steps of one traveller's application. */
export const visaSteps = (edition: Edition): (StepRules & { id: VisaStep })[] =>
  VISA_STEPS.map((id) => ({
    id,
    required: (values) => validateVisaForm(values, id),
    check: (values) => check(id, values, edition),
    pause: id === 'payment' ? paymentPause : undefined,
    isShown: id === 'payment' ? isPaidInForm : undefined,
  }));

/** The steps that each member of a group answers for themselves. */
export const memberVisaSteps = (['visa', 'review'] as const).map((id): StepRules & { id: typeof id } => ({
  id,
  required: (values) => validateMemberVisaForm(values, id),
  isShown: (values) => id !== 'visa' || !isVisaSettled(values),
}));

/**
 * Whether a member's form has to be opened again. Members have already confirmed their answers, but may still lack a visa. The application of a
 * declaration also names members who have declared a visa of their own, or need none.
 */
export function lacksSomething(member: GroupMember): boolean {
  if (member.visaOption && !isApplication(member)) return needsNewPassport(member);
  const values: FormValues = { ...member, isConfirmed: true };
  return needsNewPassport(member) || memberVisaSteps.some((step) => step.isShown?.(values) && Object.keys(findErrors(step, values)).length > 0);
}

const GROUP_STEPS: readonly GroupVisaStep[] = ['group', 'stay', 'travel', 'accommodation', 'payment'];

/** The steps that the group answers once for everybody. */
export const groupVisaSteps = GROUP_STEPS.map((id): StepRules & { id: GroupVisaStep } => ({
  id,
  required: (values) => validateGroupVisaForm(values, id),
  check: (values) => ({ ...(id === 'stay' && checkFirstQuestions(values)), ...checkMembers(values, lacksSomething) }),
  pause: id === 'payment' ? paymentPause : undefined,
  isShown: (values) => id !== 'payment' || !hasNothingToPay(payersOf(values)),
}));

/** Other values that change together with a field. */
export function followVisa(field: keyof FormValues, values: FormValues, former: FormValues): Partial<FormValues> {
  const leader = values.members?.[0];
  // The first member leads the group, so the group's form shows their passport and e-mail address.
  if (field === 'members') return leader && leader !== former.members?.[0] ? initialVisaForm(leader, getEdition()) : {};
  // With another visa, the documents of the earlier visa are removed.
  if (field === 'visaType') return { eVisaNo: '', visaDocRefPhoto: null, visaDocEVisaPhoto: null, dateOfExpiryEVisa: null };
  return { ...followTrip(field, values), ...tellLeader(values, { [field]: values[field] }) };
}
