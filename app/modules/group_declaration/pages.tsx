import { FORM_PAGES } from '@/app/modules/form_pages';
import { type Step, type StepRules, useForm, useFormValues } from '@/app/modules/form';
import { GroupMemberForm } from '@/app/modules/group_members';
import type { GroupArrivalStep } from '@/app/modules/required_fields';
import { MemberReview } from './MemberReview';
import { lacksSomething, memberArrivalSteps } from './state/steps';

/** The page of the group's members. If the form was opened neither for citizens nor for visitors, the first member decides who else can join. */
function MembersPage() {
  const { formType } = useForm();
  const { isKhmerCitizen, members = [] } = useFormValues('isKhmerCitizen', 'members');
  const is_kh = formType || members.length > 0 ? Boolean(isKhmerCitizen) : undefined;
  return <GroupMemberForm toRoute="APPLY_MEMBER_ARRIVAL" is_kh={is_kh} lacksSomething={lacksSomething} />;
}

/** Adds its page to each step. All steps except the first use the pages of a single traveller's declaration. */
export const withPages = (steps: readonly (StepRules & { id: GroupArrivalStep })[]): Step[] =>
  steps.map((step) => ({ ...step, page: step.id === 'group' ? MembersPage : FORM_PAGES[step.id] }));

export const memberPages: Step[] = memberArrivalSteps.map((step) => ({ ...step, page: step.id === 'review' ? MemberReview : FORM_PAGES[step.id] }));
