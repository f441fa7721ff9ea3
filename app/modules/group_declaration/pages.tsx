import { ARRIVAL_PAGES } from '@/app/modules/declaration_form';
import { type Step, type StepRules, useFormValues } from '@/app/modules/form';
import { GroupMemberForm } from '@/app/modules/group_members';
import type { GroupArrivalStep } from '@/app/modules/travel_rules';
import { MemberReview } from './MemberReview';
import { lacksSomething, memberArrivalSteps } from './state/steps';

function MembersPage() {
  const { isKhmerCitizen } = useFormValues('isKhmerCitizen');
  return <GroupMemberForm toRoute="APPLY_MEMBER_ARRIVAL" is_kh={Boolean(isKhmerCitizen)} lacksSomething={lacksSomething} />;
}

/** The group and its members; the journey is asked for as of a single traveller. */
export const withPages = (steps: readonly (StepRules & { id: GroupArrivalStep })[]): Step[] =>
  steps.map((step) => ({ ...step, page: step.id === 'group' ? MembersPage : ARRIVAL_PAGES[step.id] }));

export const memberPages: Step[] = memberArrivalSteps.map((step) => ({ ...step, page: step.id === 'review' ? MemberReview : ARRIVAL_PAGES[step.id] }));
