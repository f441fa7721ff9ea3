import { type FormFacts, StepFormScreen } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import { type MemberFormOptions, useMemberForm } from './useMemberForm';

interface MemberFormProps extends MemberFormOptions {
  /** What the pages need to know besides the fact that this is a member's form. */
  facts?: FormFacts;
  /** The colour of the step bar. */
  color?: string;
}

/** The form in which a traveller of a group answers for themselves. */
export function MemberForm({ facts, color, ...options }: MemberFormProps) {
  const form = useMemberForm(options);
  return (
    <StepFormScreen
      form={form}
      steps={options.steps}
      purpose={facts?.is_visa_form ? 'Applygroupvisaonline' : 'SubmitgroupeArrival'}
      color={color}
      facts={{ is_member_form: true, ...facts }}
      hasLanguages={useEdition() === 'global'}
    />
  );
}
