import { logFailure } from '@/platform/logFailure';
import { getBackend } from '@/services/backend';
import { isAtCountersPort, isCounterDevice, isCountersForm } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { today } from '@/services/today';
import type { Edition } from '@/shared/domain/edition';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { toPortOfEntry } from '@/shared/domain/forms/optionShapes';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { getEdition } from '@/shared/edition';
import { addMonth, formatFormDate, toDateKey } from '@/shared/utilities/dates';
import { latestDeparture } from './visaTime';

/** The global edition doesn't ask for the departure at a counter. It is the last day on which the visas let all travellers stay. */
const departureFrom = (arrival: Date, travellers: FormValues): FormValues => ({
  dateDoreduruDeparture: latestDeparture(travellers, arrival) ?? addMonth(arrival, 1),
});

/** The port at which a counter stands, whatever port the traveller named at home. Where it isn't known, the form asks for the port. */
async function portOfCounter(values: FormValues): Promise<FormValues> {
  const selectedKey = useAuthStore.getState().config?.port_of_entry_key;
  if (!isCounterDevice() || !selectedKey || isAtCountersPort(values)) return {};
  try {
    const port = await (await getBackend()).fetchDefaultData({ listType: 'PORT_OF_ENTRY', selectedKey });
    return port ? { portOfEntry: toPortOfEntry(port) } : {};
  } catch (error) {
    logFailure('The port of the counter could not be read', error);
    return {};
  }
}

/** The values that are certain at a counter: the traveller arrives there today, and pays there. */
export async function counterValues(arrival: Date, values: FormValues, edition: Edition): Promise<FormValues> {
  const departure = formatFormDate(values.dateDoreduruDeparture);
  const isAhead = departure && toDateKey(departure)! >= toDateKey(arrival)!;
  return {
    dateOfArrival: arrival,
    intendedDateOfEntry: arrival,
    payment_option: PAYMENT_OPTIONS.CASH,
    ...(edition === 'global' && !isAhead && departureFrom(arrival, values)),
    ...(await portOfCounter(values)),
  };
}

/** At a counter the day of departure changes with the visas, of one traveller or of a group's members. */
export const followStay = (values: FormValues): FormValues => (getEdition() === 'global' && isCountersForm(values) ? departureFrom(today(), values) : {});
