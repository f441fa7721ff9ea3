import { isDeepStrictEqual } from 'node:util';
import type { GeneralSetting } from '@/services/rest/general';
import { isSettled } from '@/shared/domain/bills/invoices';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, PAYMENT_STATUS, TRANSACTION_STATUS } from '@/shared/domain/statuses/statuses';
import { isApplication } from '@/shared/domain/visas/visaOptionSets';
import { isGranted } from '@/shared/domain/visas/visaProgress';
import { dayKey } from '../operator/days';
import { onlyChanges } from './ownership';
import { toPlain } from './plain';
import type { Condition, Request } from './request';
import type { WireFields } from './types';

/** Values in travellers' records that officers, the payment side and the counter give, and nobody else. */

const contentOf = <Row>(fields: WireFields | undefined) => toPlain(fields ?? {}) as Partial<Row>;

const isSame = ({ before, after }: Request, ...names: string[]): boolean => names.every((name) => isDeepStrictEqual(before?.[name], after?.[name]));

const GRANT = ['issue_date', 'issue_date_key', 'exp_visa_date', 'exp_visa_date_key'];
const PAYMENT = ['isPaid', 'paid_at', 'paid_at_key', 'paid_online', 'paid_amount', 'invoice_no'];

const isAccepted = (row: Partial<VisaMovement>): boolean => isGranted(row) || isOneOf(row.transaction_status, TRANSACTION_STATUS.APPROVED);

const nameOf = ({ visaOption, visaType }: Partial<VisaMovement>): string => [visaOption?.key, visaType?.code].join();

/** Only officers grant an application. Whoever holds a visa already, or needs none as a citizen, has nothing to be granted. */
export const grantsNothing: Condition = (request) => {
  const [former, row] = [contentOf<VisaMovement>(request.before), contentOf<VisaMovement>(request.after)];
  const isKept = isAccepted(former) && nameOf(former) === nameOf(row) && former.status?.key === row.status?.key;
  return isSame(request, ...GRANT, ...PAYMENT) && (!isAccepted(row) || isKept || !isApplication(row));
};

/** Only the payment side settles a bill, unless there is nothing to pay. */
export const paysNothing: Condition = ({ before, after }) => {
  const [former, bill] = [contentOf<Invoice>(before), contentOf<Invoice>(after)] as [Invoice, Invoice];
  if (isOneOf(bill.isPaid, PAYMENT_STATUS.Paid) && !isOneOf(former.isPaid, PAYMENT_STATUS.Paid)) return false;
  return !isSettled(bill) || isSettled(former) || !bill.total_amount;
};

const setsCounter = onlyChanges('payment_application_month_key', 'payment_application_number');

/** Travellers draw the application numbers, one after the other. Each month begins with 1, and the counter holds the next one. */
export const takesNextNumber: Condition = (request) => {
  const [former, counter] = [contentOf<GeneralSetting>(request.before), contentOf<GeneralSetting>(request.after)];
  const month = String(dayKey(request.now)).slice(4, 6);
  const drawn = former.payment_application_month_key === month ? former.payment_application_number : 1;
  const isNext = counter.payment_application_month_key === month && counter.payment_application_number === Number(drawn) + 1;
  return request.ids[0] === 'general' && setsCounter(request) && isNext;
};
