import type { FormValues } from '@/shared/domain/forms/formValues';
import type { Edition } from '@/shared/domain/edition';
import { isVisaOptionIn, no_application_options, no_charge_options } from '@/shared/domain/visas/visaOptionSets';
import { isGranted } from '@/shared/domain/visas/visaProgress';

/** Whether the traveller can go straight to the immigration officers, or must get a visa before. */
export function goesToImmigration({ isKhmerCitizen, visaOption }: FormValues, edition: Edition): boolean {
  // An application of their own was granted already.
  if (isKhmerCitizen || (visaOption?.visaHeaderKey && isGranted(visaOption))) return true;
  // The mainland edition sends holders of special passports to the counter for their exemption.
  if (edition === 'mainland') return isVisaOptionIn(visaOption, no_charge_options);
  return isVisaOptionIn(visaOption, no_application_options) || Boolean(visaOption?.is_exception_country);
}
