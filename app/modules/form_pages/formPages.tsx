import type { ComponentType } from 'react';
import { AccommodationForm } from './journey/AccommodationForm';
import { TravelModeForm } from './journey/TravelModeForm';
import type { ArrivalStep } from '@/app/modules/required_fields';
import type { Step, StepRules } from '@/app/modules/form';
import { ApplicantHeaderCard } from './traveller/ApplicantHeaderCard';
import { ArrivalVisaStep } from './visa/ArrivalVisaStep';
import { VisaPaymentStep } from './visa/VisaPaymentStep';
import { VisaReviewStep } from './visa/VisaReviewStep';
import { CustomForm } from './customs/CustomForm';
import { HealthForm } from './health/HealthForm';
import { EnterDepartForm } from './journey/EnterDepartForm';
import { TravelPeriodForm } from './journey/TravelPeriodForm';

/** A page of these sections, under the name of the traveller. */
const pageOf =
  (...sections: readonly ComponentType[]): ComponentType =>
  () => (
    <>
      <ApplicantHeaderCard />
      {sections.map((Section, place) => (
        <Section key={place} />
      ))}
    </>
  );

/** The page of each step of a declaration. An e-Visa's form has the same pages for the journey; where `is_visa_form` is set they ask for less. */
export const FORM_PAGES: Record<ArrivalStep, ComponentType> = {
  visa: ArrivalVisaStep,
  trip: pageOf(TravelPeriodForm, TravelModeForm, AccommodationForm, EnterDepartForm),
  period: pageOf(TravelPeriodForm),
  travel: pageOf(TravelModeForm),
  accommodation: pageOf(AccommodationForm),
  places: pageOf(EnterDepartForm),
  health: pageOf(HealthForm),
  customs: pageOf(CustomForm),
  review: VisaReviewStep,
  payment: VisaPaymentStep,
};

export const withPages = (steps: readonly (StepRules & { id: ArrivalStep })[]): Step[] => steps.map((step) => ({ ...step, page: FORM_PAGES[step.id] }));
