import type { Cloud } from '@/services/cloud';
import type { GeneralSetting } from '@/services/rest/general';
import { getServerTime } from '@/services/serverTime';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { applicationNumber, nextCount, toMonthReceiptKey } from '../applicationNumber';

/** Reads and advances the counter in one step. A save that fails afterwards skips a number; none is given twice. */
export async function drawNumber({ settingRef, transactions }: Cloud): Promise<string> {
  const { database, doc, runTransaction } = transactions;
  const time = await getServerTime();
  const place = doc(database, settingRef().path, 'general');
  const draw = runTransaction(database, async (transaction) => {
    const counter = (await transaction.get(place)).data() as GeneralSetting | undefined;
    const count = nextCount(counter, time);
    transaction.update(place, { payment_application_month_key: toMonthReceiptKey(time), payment_application_number: count + 1 });
    return count;
  });
  return applicationNumber(time, await raceTimeOut(draw));
}
