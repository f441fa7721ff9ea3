/*
 * Joins useVisaForm to the general step form: the hook supplies the form, the steps and the
 * application's record, and the facts carry what the pages need to know about this application.
 */
import { StepFormScreen } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import type { ApplyVisaParams } from '@/shared/routeParameters/visas';
import { useVisaForm } from './useVisaForm';

/** The form of a visa application, for one traveller or a group. */
export function ApplyVisaScreen({ isOfGroup, ...params }: ApplyVisaParams & { isOfGroup: boolean }) {
  // These two stay in params as well, because the hook receives them whole.
  const { visaOption, visa_code } = params;
  const { form, steps, visaDetail } = useVisaForm(params, isOfGroup);
  return (
    <StepFormScreen
      form={form}
      steps={steps}
      purpose={isOfGroup ? 'Applygroupvisaonline' : 'Applyvisaonline'}
      facts={{ is_visa_form: true, isGroup: isOfGroup, visaOption, visa_code, visaDetail }}
      hasLanguages={useEdition() === 'global'}
    />
  );
}
