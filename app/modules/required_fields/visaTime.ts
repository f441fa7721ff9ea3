import { isCountersForm } from '@/services/session/counter';
import { todayKey } from '@/services/today';
import { type FormErrors, type FormValues } from '@/shared/domain/forms/formValues';
import { endOfStay } from '@/shared/domain/visas/stayLimits';
import type { DayKey } from '@/shared/domain/records/values';
import { getEdition } from '@/shared/edition';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { formatFormDate, toDateKey } from '@/shared/utilities/dates';
import { asksForExistingVisa } from './arrivalFields';
import { ruleFacts } from './ruleFacts';

/** Compares the days of a journey with the visas of its travellers: one person, or the members of a group. */

const travellersOf = (values: FormValues) => (values.members?.length ? values.members : [values]);

/** Whether the traveller holds a visa of which only they know the days. */
const isTyped = (traveller: FormValues) => asksForExistingVisa(traveller, ruleFacts());

const endOfVisa = (traveller: FormValues): DayKey | null =>
  isTyped(traveller) ? toDateKey(traveller.exist_visa_expire_date) : (traveller.visaOption?.exp_visa_date_key ?? null);

const hasEndedOn = (day: DayKey) => (traveller: FormValues) => (endOfVisa(traveller) ?? day) < day;

/** The first day on which the traveller can need the visa. */
const dayOfVisa = ({ dateOfArrival }: FormValues) => Math.max(toDateKey(dateOfArrival) ?? 0, todayKey());

/** The visa that the traveller chose may have ended by now. */
export function checkVisaEnd(values: FormValues): FormErrors {
  if (!hasEndedOn(dayOfVisa(values))(values)) return {};
  return { [isTyped(values) ? 'exist_visa_expire_date' : 'visaOption']: strings('visaEndsBeforeArrival') };
}

/** The last day on which all travellers may still stay; null if no visa has a limit. */
export function latestDeparture(values: FormValues, arrival: Date): Date | null {
  const ends = travellersOf(values).flatMap(({ visaType }) => (visaType && endOfStay(arrival, visaType)) || []);
  return ends.length > 0 ? new Date(Math.min(...ends.map(Number))) : null;
}

/**
 * Checks the days of the journey again, since the visas may have been chosen later than the days. A counter of the global edition doesn't ask for the
 * days, but nobody enters there with a visa that has ended either.
 */
export function checkStay(values: FormValues): FormErrors {
  const arrival = formatFormDate(values.dateOfArrival);
  if (!arrival || values.isKhmerCitizen) return {};
  const late = travellersOf(values).find(hasEndedOn(toDateKey(arrival)!));
  const whose = late && values.members?.length ? withColon(fullName(late)) : '';
  if (late) return { dateOfArrival: `${whose}${strings('visaEndsBeforeDay')}` };
  if (getEdition() === 'global' && isCountersForm(values)) return {};
  const latest = latestDeparture(values, arrival);
  const isTooLong = latest && (toDateKey(values.dateDoreduruDeparture) ?? 0) > toDateKey(latest)!;
  return isTooLong ? { dateDoreduruDeparture: strings('stayLongerThanVisa') } : {};
}
