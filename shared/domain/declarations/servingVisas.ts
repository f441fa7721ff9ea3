import { toDateKey } from '@/shared/utilities/dates';
import type { ArrivalMovement } from '../records/arrival';
import type { DayKey, Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import { hasSeveralEntries } from '../visas/stayLimits';
import { isApplication } from '../visas/visaOptionSets';
import { endsBefore, isRefused } from '../visas/visaProgress';
import { isOneArrival, leavesFree, type Validity } from './arrivalDays';

/** Which of a traveller's applications serve a journey. Everything that looks for other applications asks this module, so that nobody pays twice unknowingly. */

/** An application with the declaration that it names: null where there is none, undefined where it can't be read. */
export interface NamedVisa {
  visa: VisaMovement;
  declaration: ArrivalMovement | Nothing;
}

export interface Journey {
  /** The day of arrival. Without it, the next journey counts. */
  day: DayKey | Nothing;
  today: Date;
  config: Validity;
}

/**
 * How an application serves a journey. A `free` one can be chosen for it. One that is `declared` can't be chosen, but nobody needs another one beside it:
 * it has several entries, or the traveller has declared the same journey before. Null for an application that is of no use.
 */
export function serviceOf({ visa, declaration }: NamedVisa, { day, today, config }: Journey): 'free' | 'declared' | null {
  const first = toDateKey(today)!;
  if (!isApplication(visa) || isRefused(visa) || endsBefore(visa, Math.max(day ?? 0, first))) return null;
  if (!visa.arrival_movement_key || declaration === null || (declaration && leavesFree(declaration, visa.key, today, config))) return 'free';
  const declared = declaration?.dateArrivalKey ?? visa.intendedDateOfEntryKey ?? first;
  return hasSeveralEntries(visa.visaType) || isOneArrival(declared, day ?? Math.max(declared, first), config) ? 'declared' : null;
}

/** The applications that serve a journey, by how they serve it. */
export function servingVisas(visas: readonly NamedVisa[], journey: Journey) {
  const those = (service: 'free' | 'declared') => visas.filter((named) => serviceOf(named, journey) === service).map(({ visa }) => visa);
  return { free: those('free'), declared: those('declared') };
}
