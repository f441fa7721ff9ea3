import {
  type ArrivalStep,
  checkAnswers,
  checkArrivalDay,
  checkEmail,
  checkPassportOnArrival,
  checkPhone,
  checkStay,
  checkVisaEnd,
  paymentPause,
  validateArrivalForm,
} from '@/app/modules/required_fields';
import type { FormErrors, FormValues } from '@/shared/domain/forms/formValues';
import type { StepRules } from '@/app/modules/form';
import type { Edition } from '@/shared/domain/edition';
import { ARRIVAL_STEPS, type ArrivalPlan, isOnCourse } from './course';

function check(step: ArrivalStep, values: FormValues, edition: Edition): FormErrors {
  return {
    ...(step === 'health' && checkAnswers(values)),
    ...(step === 'visa' && { ...checkVisaEnd(values), ...checkEmail(values) }),
    ...(step === 'trip' && checkPhone(values)),
    ...((step === 'trip' || step === 'period') && { ...checkStay(values), ...checkPassportOnArrival(values), ...checkArrivalDay(values) }),
    // The declaration is stored for the profile of a traveller, so there must be one.
    ...(edition === 'global' && !values.profile_key && { profile_key: 'cahesErrorDescription' }),
  };
}

/** The rules of the form's steps. `plan` is read each time, since it changes after the form has opened. */
export const arrivalSteps = (edition: Edition, plan: ArrivalPlan): (StepRules & { id: ArrivalStep })[] =>
  ARRIVAL_STEPS[edition].map((id) => ({
    id,
    required: (values) => validateArrivalForm(values, id),
    check: (values) => check(id, values, edition),
    pause: id === 'payment' ? paymentPause : undefined,
    isShown: (values) => isOnCourse(id, values, plan, edition),
  }));
