/*
 * Joins the steps of the group's form and of a single member's form to the pages that show them.
 * Both look pages up in ARRIVAL_PAGES by step id and put in one of their own, for 'group' in the
 * first and 'review' in the second. The order and rules of the steps pass through unchanged.
 */
import { ARRIVAL_PAGES } from '@/app/modules/arrival_form';
import { DeclarationPart, declarationSections } from '@/app/modules/declaration';
import { type Step, type StepRules, useFormState, useFormValues } from '@/app/modules/form';
import { GroupMemberForm } from '@/app/modules/group_members';
import type { GroupArrivalStep } from '@/app/modules/travel_rules';
import { VisaReviewStep } from '@/app/modules/visa_steps';
import { useEdition } from '@/shared/edition';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { TextKey } from '@/shared/i18n/texts/en';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { lacksSomething, memberArrivalSteps } from './state/steps';

function MembersPage() {
  const { isKhmerCitizen } = useFormValues('isKhmerCitizen');
  return <GroupMemberForm toRoute="APPLY_MEMBER_ARRIVAL" is_kh={Boolean(isKhmerCitizen)} lacksSomething={lacksSomething} />;
}

/** The group and its members; the journey is asked for as of a single traveller. */
export const withPages = (steps: readonly (StepRules & { id: GroupArrivalStep })[]): Step[] =>
  steps.map((step) => ({ ...step, page: step.id === 'group' ? MembersPage : ARRIVAL_PAGES[step.id] }));

/**
 * Compared with the section titles by exact text key; a section under another title is not added
 * to the member's review.
 */
const OWN_ANSWERS: readonly TextKey[] = ['HealthDeclaration', 'CustomDeclaration', 'Gooddeclarations'];

/** What was declared for somebody may stand there from the member before: it is read back with the rest. */
function ReviewPage() {
  const { language } = useHookLanguage();
  const edition = useEdition();
  const values = useFormState((state) => state.values);
  const declared = declarationSections(values as ArrivalMovement, edition, language).filter(({ title }) => OWN_ANSWERS.includes(title));
  return (
    <VisaReviewStep>
      {declared.map((section) => (
        <DeclarationPart key={section.title} section={section} language={language} />
      ))}
    </VisaReviewStep>
  );
}

/**
 * Built once when the module loads, so these page components keep their identity between renders,
 * whereas withPages makes a new list at each call.
 */
export const memberPages: Step[] = memberArrivalSteps.map((step) => ({ ...step, page: step.id === 'review' ? ReviewPage : ARRIVAL_PAGES[step.id] }));
