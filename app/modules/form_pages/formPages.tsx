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

/** Makes a page of these sections, with the name of the traveller above them. */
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

/** The page of each step of a declaration. The form of an e-Visa uses the same pages for the journey, but with fewer questions (`is_visa_form`). */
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
