import type { Cloud } from '@/services/cloud';
import type { GeneralSetting } from '@/services/rest/general';
import { getServerTime } from '@/services/serverTime';
import type { Session } from '@/services/session/current';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { applicationNumber, nextCount, toMonthReceiptKey } from '../applicationNumber';
import { transact } from './transact';

/**
 * Takes the next number and advances the counter in one step, so that no number is given twice. When the
 * save fails afterwards, its number stays unused. An application that is already stored gets its number here
 * at once, so that two devices that confirm it at the same time find the same number.
 */
export async function drawNumber(cloud: Cloud, session: Session, applicationKey?: string): Promise<string> {
  const { database, doc } = cloud.transactions;
  const time = await getServerTime();
  const place = doc(database, cloud.settingRef().path, 'general');
  const application = applicationKey ? doc(database, cloud.cam_visa_online_movement_ref().path, applicationKey) : null;
  return transact(cloud, session, async (transaction) => {
    const stored = application && ((await transaction.get(application)).data() as VisaMovement | undefined);
    if (stored?.application_no) return stored.application_no;
    const counter = (await transaction.get(place)).data() as GeneralSetting | undefined;
    const count = nextCount(counter, time);
    transaction.update(place, { payment_application_month_key: toMonthReceiptKey(time), payment_application_number: count + 1 });
    const application_no = applicationNumber(time, count);
    if (application && stored) transaction.update(application, { application_no });
    return application_no;
  });
}
