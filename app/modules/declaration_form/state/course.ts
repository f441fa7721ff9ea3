import type { ArrivalStep } from '@/app/modules/required_fields';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { isAtCounter } from '@/services/session/counter';
import type { Edition } from '@/shared/domain/edition';
import { choseEarlier, isPaidInForm } from '@/shared/domain/visas/visaOptionSets';

/** What the stored declaration means for the steps of the form. */
export interface ArrivalPlan {
  /** Whether the visa is paid for or with the officers, so that it can't be changed any more and there is nothing to pay. */
  isLocked: boolean;
}

/** The steps of each edition in their order. */
export const ARRIVAL_STEPS: Record<Edition, readonly ArrivalStep[]> = {
  global: ['visa', 'trip', 'health', 'customs', 'review', 'payment'],
  mainland: ['visa', 'period', 'travel', 'accommodation', 'places', 'health', 'customs', 'review', 'payment'],
};

/** A new visa with a price is paid in the form. While no visa is chosen, the mainland edition shows the payment step and the global one doesn't. */
function isPaidHere({ visaOption, visaType }: FormValues, edition: Edition): boolean {
  if (!visaOption?.key) return edition === 'mainland';
  return !choseEarlier({ visaOption }) && isPaidInForm({ visaOption, visaType });
}

/** Whether a step is part of the form for this traveller. */
export function isOnCourse(step: ArrivalStep, values: FormValues, plan: ArrivalPlan, edition: Edition): boolean {
  const choosesVisa = !plan.isLocked && !values.isKhmerCitizen;
  if (step === 'visa') return choosesVisa;
  if (step === 'payment') return choosesVisa && isPaidHere(values, edition);
  if (edition === 'global' || choosesVisa) return true;
  return step !== 'review' && !(step === 'period' && isAtCounter());
}
