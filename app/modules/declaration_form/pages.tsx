/*
 * Joins the steps of the arrival form to the components that draw them. The rules decide which
 * steps there are and in what order; here a step gets its page by its id. Sections are grouped
 * into pages under a shared header card.
 */
import type { ComponentType } from 'react';
import { AccommodationForm, TravelModeForm } from '@/app/modules/travel_sections';
import type { ArrivalStep } from '@/app/modules/travel_rules';
import type { Step, StepRules } from '@/app/modules/form';
import { ApplicantHeaderCard, ArrivalVisaStep, VisaPaymentStep, VisaReviewStep } from '@/app/modules/visa_steps';
import { CustomForm } from './customs/CustomForm';
import { HealthForm } from './health/HealthForm';
import { EnterDepartForm } from './sections/EnterDepartForm';
import { TravelPeriodForm } from './sections/TravelPeriodForm';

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

/**
 * The pages are built once, when the module loads. Calling pageOf while rendering would give React
 * a new component type and remount the sections. The trip page holds the same sections that
 * period, travel, accommodation and places show separately.
 */
export const ARRIVAL_PAGES: Record<ArrivalStep, ComponentType> = {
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

export const withPages = (steps: readonly (StepRules & { id: ArrivalStep })[]): Step[] => steps.map((step) => ({ ...step, page: ARRIVAL_PAGES[step.id] }));
