import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { GeneralSetting } from '@/services/rest/general';
import { getServerTime } from '@/services/serverTime';
import { applicationNumber, nextCount, toMonthReceiptKey } from '../applicationNumber';
import type { Service } from './serviceOf';

/**
 * Lets the service advance the counter. If its answer contains the new count, the number before is
 * ours alone. Otherwise the number follows from the count that was read before.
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
