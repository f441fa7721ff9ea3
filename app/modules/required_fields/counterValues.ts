import { isCountersForm } from '@/services/session/counter';
import { today } from '@/services/today';
import type { Edition } from '@/shared/domain/edition';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { getEdition } from '@/shared/edition';
import { addMonth, formatFormDate, toDateKey } from '@/shared/utilities/dates';
import { latestDeparture } from './visaTime';

/** The global edition doesn't ask for the departure at a counter. It is the last day on which the visas let all travellers stay. */
const departureFrom = (arrival: Date, travellers: FormValues): FormValues => ({
  dateDoreduruDeparture: latestDeparture(travellers, arrival) ?? addMonth(arrival, 1),
});

/** The values that are certain at a counter: the traveller arrives today and pays there. */
export function counterValues(arrival: Date, values: FormValues, edition: Edition): FormValues {
  const departure = formatFormDate(values.dateDoreduruDeparture);
  const isAhead = departure && toDateKey(departure)! >= toDateKey(arrival)!;
  return {
    dateOfArrival: arrival,
    intendedDateOfEntry: arrival,
    payment_option: PAYMENT_OPTIONS.CASH,
    ...(edition === 'global' && !isAhead && departureFrom(arrival, values)),
  };
}

/** At a counter the day of departure changes with the visas, of one traveller or of a group's members. */
export const followStay = (values: FormValues): FormValues => (getEdition() === 'global' && isCountersForm(values) ? departureFrom(today(), values) : {});
