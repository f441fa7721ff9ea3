import { hasEnded, isOneArrival } from '@/shared/domain/declarations/arrivalDays';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { DayKey } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { hasSeveralEntries } from '@/shared/domain/visas/stayLimits';
import { endsBefore, isGranted, isInReview } from '@/shared/domain/visas/visaProgress';
import { toDateKey } from '@/shared/utilities/dates';
import { today } from '@/services/today';
import type { Records } from './household';

/** What a visa and a passport are good for, as an officer at the border would say. */

/** Whether a journey was declared for days that are over. A draft without a day waits for one. */
export const isOver = (declaration: ArrivalMovement): boolean =>
  isOneOf(declaration.status, STATUS_OBJ_V2.ARRIVED) || (Boolean(declaration.dateArrivalKey) && hasEnded(declaration, today(), null));

const declarationsWith = ({ key }: VisaMovement, { declarations }: Records) =>
  declarations.filter((row) => !row.isHeader && !row.isDeleted && row.visa_key === key);

/** Whether somebody has entered with a visa for a single entry. */
export const isUsed = (visa: VisaMovement, records: Records): boolean =>
  !hasSeveralEntries(visa.visaType) && declarationsWith(visa, records).some(({ status }) => isOneOf(status, STATUS_OBJ_V2.ARRIVED));

/** Whether a visa can still let somebody in on a day. */
export const isGoodOn = (visa: VisaMovement, day: DayKey, records: Records): boolean => !endsBefore(visa, day) && !isUsed(visa, records);

/**
 * Whether somebody with this visa needs no other one for a journey on this day: they can use it, or have declared the same journey with it. What the
 * officers still check counts only for its own journey, because nobody knows yet when it ends.
 */
export function makesAnotherNeedless(visa: VisaMovement, day: DayKey, records: Records): boolean {
  if (!isGoodOn(visa, day, records)) return false;
  const ofVisa = visa.intendedDateOfEntryKey ?? day;
  if (isGranted(visa) && hasSeveralEntries(visa.visaType)) return true;
  const holder = declarationsWith(visa, records).find((row) => !isOver(row) && !isOneOf(row.status, STATUS_OBJ_V2.PENDING));
  if (holder || !isGranted(visa)) return isOneArrival(holder?.dateArrivalKey ?? ofVisa, day, null);
  return true;
}

/** Whether somebody could take this visa for one that they have: it may serve a journey on this day. */
export const mayServe = (visa: VisaMovement, day: DayKey, records: Records): boolean =>
  (isGranted(visa) || isInReview(visa)) && isGoodOn(visa, Math.max(day, toDateKey(today())!), records);
