import { type ArrivalStep, checkAnswers, checkArrivalDay, type FormErrors, type FormValues, type StepRules, validateArrivalForm } from '@/app/modules/form';
import { isAtCounter } from '@/services/session/counter';
import type { Edition } from '@/shared/domain/edition';
import { isVisaOptionIn, no_payment_options } from '@/shared/domain/visaOptionSets';
import { toDateKey } from '@/shared/utilities/dates';

/** What the stored declaration says of the form's course. */
export interface ArrivalPlan {
  /** The visa can't be chosen any more. */
  isLocked: boolean;
  /** The officers have it: nothing is to be paid. */
  isHandedIn: boolean;
}

/** The steps of each edition in their order. */
const ORDER: Record<Edition, readonly ArrivalStep[]> = {
  global: ['visa', 'trip', 'health', 'customs', 'review', 'payment'],
  mainland: ['visa', 'period', 'travel', 'accommodation', 'places', 'health', 'customs', 'review', 'payment'],
};

/** A new visa with a price is paid in the form. Until one is chosen, each edition expects another thing. */
function isPaidHere({ visaOption }: FormValues, edition: Edition): boolean {
  if (!visaOption?.key) return edition === 'mainland';
  return !visaOption.visaHeaderKey && !isVisaOptionIn(visaOption, no_payment_options);
}

function isShown(step: ArrivalStep, values: FormValues, plan: ArrivalPlan, edition: Edition): boolean {
  const choosesVisa = !plan.isLocked && !values.isKhmerCitizen;
  if (step === 'visa') return choosesVisa;
  if (step === 'payment') return !values.isKhmerCitizen && !plan.isHandedIn && isPaidHere(values, edition);
  if (edition === 'global' || choosesVisa) return true;
  return step !== 'review' && !(step === 'period' && isAtCounter());
}

function check(step: ArrivalStep, values: FormValues, today: Date, edition: Edition): FormErrors {
  return {
    ...(step === 'health' && checkAnswers(values)),
    ...((step === 'trip' || step === 'period') && checkArrivalDay(values, toDateKey(today)!)),
    // Without its profile a declaration belongs to nobody.
    ...(edition === 'global' && !values.profile_key && { profile_key: 'cahesErrorDescription' }),
  };
}

/** The course of the form: `plan` and `today` are asked each time, as they become known after it has opened. */
export const arrivalSteps = (edition: Edition, plan: ArrivalPlan, today: () => Date): (StepRules & { id: ArrivalStep })[] =>
  ORDER[edition].map((id) => ({
    id,
    required: (values) => validateArrivalForm(values, id),
    check: (values) => check(id, values, today(), edition),
    isShown: (values) => isShown(id, values, plan, edition),
  }));
