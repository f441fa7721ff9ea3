import type { Cloud } from '@/services/cloud';
import type { GeneralSetting } from '@/services/rest/general';
import { getServerTime } from '@/services/serverTime';
import type { Session } from '@/services/session/current';
import { applicationNumber, nextCount, toMonthReceiptKey } from '../applicationNumber';
import { transact } from './transact';

/** Reads and advances the counter in one step. A save that fails afterwards skips a number; none is given twice. */
export async function drawNumber(cloud: Cloud, session: Session): Promise<string> {
  const { database, doc } = cloud.transactions;
  const time = await getServerTime();
  const place = doc(database, cloud.settingRef().path, 'general');
  const number = await transact(cloud, session, async (transaction) => {
    const counter = (await transaction.get(place)).data() as GeneralSetting | undefined;
    const count = nextCount(counter, time);
    transaction.update(place, { payment_application_month_key: toMonthReceiptKey(time), payment_application_number: count + 1 });
    return count;
  });
  return applicationNumber(time, number);
}
