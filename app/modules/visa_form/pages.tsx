/*
 * Pairs each step of a visa application with the component that draws it. pagesOf serves the main
 * form, whose group page leads on to the member form, and memberPages serves that one.
 */
import { FORM_PAGES, ChosenVisa, VisaInformationStep, VisaReviewStep } from '@/app/modules/form_pages';
import type { Step } from '@/app/modules/form';
import { GroupMemberForm } from '@/app/modules/group_members';
import type { Edition } from '@/shared/domain/edition';
import { groupVisaSteps, lacksSomething, memberVisaSteps, visaSteps } from './state/steps';

const MembersPage = () => <GroupMemberForm toRoute="APPLY_MEMBER_VISA" lacksSomething={lacksSomething} />;

/** The page for the visa is special to this form. All other pages are those of a declaration. */
const PAGES = { ...FORM_PAGES, visa: VisaInformationStep, stay: VisaInformationStep, group: MembersPage };

/**
 * Only a single traveller's steps depend on the edition; a group has the same ones in both.
 */
export const pagesOf = (isGroup: boolean, edition: Edition): Step[] =>
  (isGroup ? groupVisaSteps : visaSteps(edition)).map((step) => ({ ...step, page: PAGES[step.id] }));

const MemberReview = () => (
  <VisaReviewStep>
    <ChosenVisa />
  </VisaReviewStep>
);

/**
 * Every step of a member except the review uses VisaInformationStep.
 */
export const memberPages: Step[] = memberVisaSteps.map((step) => ({ ...step, page: step.id === 'review' ? MemberReview : VisaInformationStep }));
