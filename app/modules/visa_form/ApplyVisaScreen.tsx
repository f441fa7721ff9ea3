import { StepFormScreen } from '@/app/modules/form';
import { useGetServerTime } from '@/services/serverTime';
import { useEdition } from '@/shared/edition';
import type { ApplyVisaParams } from '@/shared/routeParameters/visas';
import { useVisaForm } from './useVisaForm';

/** The pages of an application, one traveller's or a group's. */
export function ApplyVisaScreen({ isOfGroup, ...params }: ApplyVisaParams & { isOfGroup: boolean }) {
  const { visaOption, visa_code } = params;
  const current_date = useGetServerTime();
  const { form, steps, visaDetail } = useVisaForm(params, isOfGroup, current_date);
  return (
    <StepFormScreen
      form={form}
      steps={steps}
      facts={{ is_visa_form: true, isGroup: isOfGroup, visaOption, visa_code, visaDetail, current_date }}
      hasLanguages={useEdition() === 'global'}
    />
  );
}
