import { toDateKey } from '@/shared/utilities/dates';
import type { ArrivalMovement } from '../records/arrival';
import type { DayKey, Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import { hasSeveralEntries } from '../visas/stayLimits';
import { counter_options, isApplication, isVisaOptionIn } from '../visas/visaOptionSets';
import { endsBefore, isRefused } from '../visas/visaProgress';
import { hasEnded, isOneArrival, leavesFree, type Validity } from './arrivalDays';
import { hasArrived } from '../statuses/statuses';

/** Which of a traveller's applications serve a journey. Everything that looks for other applications asks this module, so that nobody pays twice unknowingly. */

/** Whether an application can be used for a journey, and if not, why. */
export type Availability =
  /** It can be chosen for the journey. */
  | 'free'
  /** The traveller has declared the same journey with it before, so it can't be chosen again, but nobody needs another one. */
  | 'declared'
  /** It is for one entry, and the traveller has declared another journey with it. It serves this one only if that declaration gives it up. */
  | 'promised'
  /** It was for one entry, and the traveller has arrived with it. */
  | 'used'
  /** It ends before the journey. */
  | 'ended';

/** An application with the declaration that it names: null where there is none, undefined where it can't be read. */
export interface NamedVisa {
  visa: VisaMovement;
  declaration?: ArrivalMovement | Nothing;
}

export interface Journey {
  /** The day of arrival. Without it, the next journey counts. */
  day: DayKey | Nothing;
  today: Date;
  config: Validity;
}

/** Says whether an application can be used for a journey. Null for one that gives nobody a visa. */
export function availabilityOf({ visa, declaration }: NamedVisa, { day, today, config }: Journey): Availability | null {
  const first = toDateKey(today)!;
  // Who gets a visa at the counter has none before.
  const isVisa = isApplication(visa) && !isVisaOptionIn(visa.visaOption, counter_options);
  if (!isVisa || isRefused(visa)) return null;
  if (endsBefore(visa, Math.max(day ?? 0, first))) return 'ended';
  if (!visa.arrival_movement_key || declaration === null || (declaration && leavesFree(declaration, visa.key, today, config))) return 'free';
  const isForSeveral = hasSeveralEntries(visa.visaType);
  if (hasArrived(declaration)) return isForSeveral ? 'free' : 'used';

  const dateArrivalKey = declaration?.dateArrivalKey ?? visa.intendedDateOfEntryKey ?? first;
  if (isOneArrival(dateArrivalKey, day ?? Math.max(dateArrivalKey, first), config)) return 'declared';
  // The declaration of another account can't be read, and nobody knows whether its traveller has arrived.
  if (!declaration) return isForSeveral ? 'declared' : hasEnded({ dateArrivalKey }, today, config) ? null : 'promised';
  return isForSeveral ? 'free' : 'promised';
}

/** Whether a visa can still let its traveller in, even if another declaration has to give it up first. */
export const isStillGood = (availability: Availability | null): boolean => availability !== null && availability !== 'used' && availability !== 'ended';

/** The applications of a traveller, by whether they can be used for a journey. */
export function servingVisas(visas: readonly NamedVisa[], journey: Journey): Record<Availability, NamedVisa[]> {
  const those = (availability: Availability) => visas.filter((named) => availabilityOf(named, journey) === availability);
  return { free: those('free'), declared: those('declared'), promised: those('promised'), used: those('used'), ended: those('ended') };
}
