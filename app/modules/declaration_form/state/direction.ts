import type { FormValues } from '@/shared/domain/forms/formValues';
import type { Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { Edition } from '@/shared/domain/edition';
import { isApplication, isVisaOptionIn, no_application_options, no_charge_options } from '@/shared/domain/visas/visaOptionSets';
import { isGranted } from '@/shared/domain/visas/visaProgress';

/** Whether the traveller can go straight to the immigration officers, or has to get a visa first. `visa` is the application of their declaration. */
export function goesToImmigration({ isKhmerCitizen, visaOption }: FormValues, visa: VisaMovement | Nothing, edition: Edition): boolean {
  if (isKhmerCitizen || (visa && isApplication(visa) && isGranted(visa))) return true;
  // The mainland edition sends holders of special passports to the counter for their exemption.
  if (edition === 'mainland') return isVisaOptionIn(visaOption, no_charge_options);
  return isVisaOptionIn(visaOption, no_application_options) || Boolean(visaOption?.is_exception_country);
}
