import type { FormValues } from '@/shared/domain/forms/formValues';
import type { Edition } from '@/shared/domain/edition';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { addMonth, formatFormDate, toDateKey } from '@/shared/utilities/dates';

/** The values that are certain at a counter: the traveller arrives today and pays there. The global edition's form doesn't ask for the departure either. */
export function counterValues(today: Date, { dateDoreduruDeparture }: FormValues, edition: Edition): FormValues {
  const departure = formatFormDate(dateDoreduruDeparture);
  const isAhead = departure && toDateKey(departure)! >= toDateKey(today)!;
  return {
    dateOfArrival: today,
    intendedDateOfEntry: today,
    payment_option: PAYMENT_OPTIONS.CASH,
    ...(edition === 'global' && !isAhead && { dateDoreduruDeparture: addMonth(today, 1) }),
  };
}
