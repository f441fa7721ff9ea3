import { toDateKey } from '@/shared/utilities/dates';
import { keysOf } from '@/shared/utilities/fields';
import { typedCarrier } from '../forms/choiceTexts';
import type { ArrivalMovement } from '../records/arrival';
import { type Trip, VISA_TRIP } from '../records/trip';
import type { VisaMovement } from '../records/visa';

/** The fields for which the declaration's answer wins over the application's. */
const OF_ARRIVAL: readonly (keyof Trip)[] = ['typeOfAirTransport', 'carrierCode', 'carrierName', 'flightNumber', 'vehicleType'];

/** The journey of an application that the traveller has just chosen, for the values of the declaration form. */
export function patchVisaToArrival(
  visaDetail: VisaMovement | null | undefined,
  arrivalDetail: Partial<ArrivalMovement> | null | undefined,
): Partial<ArrivalMovement> {
  if (!visaDetail) return {};
  const valueOf = (field: keyof Trip) => {
    const [first, second] = OF_ARRIVAL.includes(field) ? [arrivalDetail, visaDetail] : [visaDetail, arrivalDetail];
    return first?.[field] ?? second?.[field] ?? null;
  };
  const journey: Trip = Object.fromEntries(keysOf(VISA_TRIP).map((field) => [field, valueOf(field)]));
  // A day that was declared already stays: if the traveller applies for another visa later, that is for this day.
  const day = arrivalDetail?.dateOfArrival;
  return { ...journey, carrierName: typedCarrier(journey), ...(day && { intendedDateOfEntry: day, intendedDateOfEntryKey: toDateKey(day) }) };
}
