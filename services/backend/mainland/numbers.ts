import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { GeneralSetting } from '@/services/rest/general';
import { getServerTime } from '@/services/serverTime';
import { applicationNumber, nextCount, toMonthReceiptKey } from '../applicationNumber';
import type { Service } from './serviceOf';

/**
 * The service advances the counter. It may answer where the counter stands after this
 * step, which nobody else's step can have taken meanwhile, or anything else.
 */
export async function drawMainlandNumber({ readOne, put }: Service): Promise<string> {
  const time = await getServerTime();
  const counter = await readOne<GeneralSetting>(API_ENDPOINT.GENERAL_SETTING);
  const month = toMonthReceiptKey(time);
  const isRunning = counter?.payment_application_month_key === month;
  const advanced = await put<GeneralSetting>(API_ENDPOINT.UPDATE_GENERAL_SETTING, {
    payment_application_month_key: month,
    payment_application_number: isRunning ? { _methodName: 'increment', value: 1 } : 2,
  });
  const next: unknown = advanced?.payment_application_number;
  return applicationNumber(time, typeof next === 'number' ? next - 1 : nextCount(counter, time));
}
