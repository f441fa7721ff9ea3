import { useForm, useFormValues } from '@/app/modules/form';
import { validateArrivalForm, validateMemberArrivalForm } from '@/app/modules/required_fields';
import { useEdition } from '@/shared/edition';
import { isAtCounter } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';

/** The fields that the visa page of a declaration shows at present. They are the same fields that the rules of the step require. */
export function useVisaRules() {
  const { is_member_form } = useForm();
  const values = useFormValues('visaOption', 'visaType');
  const edition = useEdition();
  const config = useAuthStore((state) => state.config);
  const isCounter = useAuthStore(isAtCounter);
  const requiredFields = is_member_form ? validateMemberArrivalForm : validateArrivalForm;
  const required = requiredFields(values, 'visa', { edition, config, isCounter });
  return { ...values, edition, isCounter: edition === 'global' && isCounter, asks: (field: (typeof required)[number]) => required.includes(field) };
}
