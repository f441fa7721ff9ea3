import type { VisaMovement } from '@/shared/domain/records/visa';
import { TRANSACTION_STATUS, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { endOfStay } from '@/shared/domain/visas/stayLimits';
import { isGranted, isInReview } from '@/shared/domain/visas/visaProgress';
import { numberToDate, readDay, toDateKey, toDayMoment } from '@/shared/utilities/dates';
import type { ServerContext } from '../context';
import { dayKey } from '../days';
import type { PlainRecord } from '../documents/types';
import { findRow, type Move, moveApplication, moveDeclarations, nameOf, rowsOf } from './applications';
import { noticeFor, pushNotices } from './notices';

const outcomes = {
  granted: { status: VISA_STATUS_OBJ.GRANTED, transaction_status: TRANSACTION_STATUS.APPROVED, title: 'Your visa is granted' },
  refused: { status: VISA_STATUS_OBJ.REJECTED, transaction_status: TRANSACTION_STATUS.REJECTED, title: 'Your visa application was refused' },
};

type Outcome = keyof typeof outcomes;

/** A visa is valid from the day for which the traveller has asked, or from the decision if that comes later. How long they may stay is another matter. */
function visaDates({ visaType, intendedDateOfEntryKey, intendedDateOfEntry }: VisaMovement, now: Date): PlainRecord {
  const asked = toDateKey(readDay(intendedDateOfEntryKey, intendedDateOfEntry)) ?? 0;
  const begin = numberToDate(Math.max(asked, dayKey(now)))!;
  const end = endOfStay(begin, { limit_duration_of_stay: visaType?.duration, limit_duration_of_stay_type: visaType?.duration_type });
  return { issue_date: now, issue_date_key: dayKey(now), exp_visa_date: end && toDayMoment(end), exp_visa_date_key: toDateKey(end) };
}

/**
 * Grants or refuses an application as the officers do, and tells its owner.
 * `key` names one traveller, or the header for all travellers. False when none of them is under review.
 */
export function decideApplication(context: ServerContext, key: string, outcome: Outcome): boolean {
  const named = findRow(context, key);
  const rows = rowsOf(context, named?.headerKey ?? key);
  const reviewed = rows.filter((row) => !row.isHeader && isInReview(row));
  const decided = reviewed.filter((row) => named?.isHeader || row.key === key);
  if (decided.length === 0) return false;

  const now = context.clock.now();
  const { title } = outcomes[outcome];
  const settle = (row: VisaMovement, result: Outcome): Move => {
    const { status, transaction_status } = outcomes[result];
    return { row, status, changes: { transaction_status, ...(result === 'granted' && visaDates(row, now)) } };
  };
  // The header gets its decision when no traveller waits any more. It is granted if at least one traveller's visa is granted.
  const headers = decided.length === reviewed.length ? rows.filter((row) => row.isHeader) : [];
  const anyGranted = outcome === 'granted' || rows.some(isGranted);
  const notices = decided.map((row) =>
    noticeFor(context, row, title, `${nameOf(row)} (${row.passportNumber ?? '-'}), application ${row.application_no ?? '-'}`),
  );
  const moves = [...decided.map((row) => settle(row, outcome)), ...headers.map((row) => settle(row, anyGranted ? 'granted' : 'refused'))];
  context.documents.mergeAll([...moveApplication(context, moves), ...moveDeclarations(context, moves), ...notices]);
  pushNotices(context, notices);
  return true;
}
