import { FORM_PAGES } from '@/app/modules/form_pages';
import { type Step, type StepRules, useForm, useFormValues } from '@/app/modules/form';
import { GroupMemberForm } from '@/app/modules/group_members';
import type { GroupArrivalStep } from '@/app/modules/required_fields';
import { MemberReview } from './MemberReview';
import { lacksSomething, memberArrivalSteps } from './state/steps';

/** When the form was opened neither for citizens nor for visitors, the first member decides. */
function MembersPage() {
  const { formType } = useForm();
  const { isKhmerCitizen, members = [] } = useFormValues('isKhmerCitizen', 'members');
  const is_kh = formType || members.length > 0 ? Boolean(isKhmerCitizen) : undefined;
  return <GroupMemberForm toRoute="APPLY_MEMBER_ARRIVAL" is_kh={is_kh} lacksSomething={lacksSomething} />;
}

/** The group and its members; the journey is asked for as of a single traveller. */
export const withPages = (steps: readonly (StepRules & { id: GroupArrivalStep })[]): Step[] =>
  steps.map((step) => ({ ...step, page: step.id === 'group' ? MembersPage : FORM_PAGES[step.id] }));

export const memberPages: Step[] = memberArrivalSteps.map((step) => ({ ...step, page: step.id === 'review' ? MemberReview : FORM_PAGES[step.id] }));
