import type { ArrivalMovementSet } from '@/shared/domain/declarations/arrivalBuild';
import type { Edition } from '@/shared/domain/edition';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isApplication, isVisaOptionIn, no_application_options, no_charge_options } from '@/shared/domain/visas/visaOptionSets';
import { isGranted } from '@/shared/domain/visas/visaProgress';

type Traveller = Pick<ArrivalMovement, 'isKhmerCitizen' | 'visaOption'>;

/** Whether the traveller can go straight to the immigration officers, or has to get a visa first. `visa` is the application of their declaration. */
export function goesToImmigration({ isKhmerCitizen, visaOption }: Traveller, visa: VisaMovement | Nothing, edition: Edition): boolean {
  if (isKhmerCitizen || (visa && isApplication(visa) && isGranted(visa))) return true;
  // The mainland edition sends holders of special passports to the counter for their exemption.
  if (edition === 'mainland') return isVisaOptionIn(visaOption, no_charge_options);
  return isVisaOptionIn(visaOption, no_application_options) || Boolean(visaOption?.is_exception_country);
}

/** Where the travellers of a declaration go next: to the immigration officers, or to the Visa on Arrival counter first. */
export interface Directions {
  immigration: readonly ArrivalMovement[];
  counter: readonly ArrivalMovement[];
}

export function directionsOf({ arrivalDetail, visaDetail, memberDetails }: ArrivalMovementSet, edition: Edition): Directions {
  const travellers = memberDetails ?? (arrivalDetail ? [{ arrival_member: arrivalDetail, visa_member: visaDetail }] : []);
  const bound = (isCleared: boolean) =>
    travellers.flatMap(({ arrival_member: row, visa_member }) => (goesToImmigration(row, visa_member, edition) === isCleared ? row : []));
  return { immigration: bound(true), counter: bound(false) };
}
