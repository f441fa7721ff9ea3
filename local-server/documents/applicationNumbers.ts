import type { GeneralSetting } from '@/services/rest/general';
import { dayKey } from '../days';
import { onlyChanges } from './changes';
import { toPlain } from './plain';
import type { Condition } from './request';

const setsCounter = onlyChanges('payment_application_month_key', 'payment_application_number');

/** Travellers may only take the next application number. Each month begins with 1, and the counter holds the number that comes next. */
export const takesNextNumber: Condition = (request) => {
  const [former, counter] = [request.before, request.after].map((fields) => toPlain(fields ?? {}) as GeneralSetting) as [GeneralSetting, GeneralSetting];
  const month = String(dayKey(request.now)).slice(4, 6);
  const drawn = former.payment_application_month_key === month ? former.payment_application_number : 1;
  const isNext = counter.payment_application_month_key === month && counter.payment_application_number === Number(drawn) + 1;
  return request.ids[0] === 'general' && setsCounter(request) && isNext;
};
