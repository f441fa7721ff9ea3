import type { StepRules } from '@/app/modules/form';
import { followTrip } from '@/app/modules/travel_sections';
import { checkEntryDay, validateVisaForm, type VisaStep } from '@/app/modules/travel_rules';
import type { Edition } from '@/shared/domain/edition';
import type { FormErrors, FormValues } from '@/shared/domain/formValues';
import { no_payment_visa_type } from '@/shared/domain/visaOptions';
import { toDateKey } from '@/shared/utilities/dates';

const VISA_STEPS: readonly VisaStep[] = ['visa', 'travel', 'accommodation', 'review', 'payment'];

const check = (step: VisaStep, values: FormValues, today: Date, edition: Edition): FormErrors => ({
  ...(step === 'visa' && checkEntryDay(values, toDateKey(today)!)),
  // Without its profile an application belongs to nobody.
  ...(edition === 'global' && !values.profile_key && { profile_key: 'cahesErrorDescription' }),
});

/** Some visas cost nothing. Until one is chosen, the form expects to be paid for. */
const isPaid = ({ visaType }: FormValues) => !no_payment_visa_type.includes(visaType?.code ?? '');

/** The rules of the form's steps. `today` is asked each time, as the server tells it after the form has opened. */
export const visaSteps = (edition: Edition, today: () => Date): (StepRules & { id: VisaStep })[] =>
  VISA_STEPS.map((id) => ({
    id,
    required: (values) => validateVisaForm(values, id),
    check: (values) => check(id, values, today(), edition),
    isShown: id === 'payment' ? isPaid : undefined,
  }));

/** What a change brings with it: whoever applies for another visa has none of the papers of a former one. */
export const followVisa = (field: keyof FormValues, values: FormValues): Partial<FormValues> =>
  field === 'visaType' ? { eVisaNo: '', visaDocRefPhoto: null, visaDocEVisaPhoto: null, dateOfExpiryEVisa: null } : followTrip(field, values);
