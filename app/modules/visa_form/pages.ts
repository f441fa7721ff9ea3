import { ARRIVAL_PAGES } from '@/app/modules/arrival_form';
import type { Step, StepRules } from '@/app/modules/form';
import type { VisaStep } from '@/app/modules/travel_rules';
import { VisaInformationStep } from '@/app/modules/visa_steps';

/** An application asks for the journey as a declaration does, and for the visa in a way of its own. */
export const withPages = (steps: readonly (StepRules & { id: VisaStep })[]): Step[] =>
  steps.map((step) => ({ ...step, page: step.id === 'visa' ? VisaInformationStep : ARRIVAL_PAGES[step.id] }));
