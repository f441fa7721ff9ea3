import type { Cloud } from '@/services/cloud';
import { isTimeMarker } from '@/shared/utilities/dates';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { accountKey } from '../account';
import type { Backend, RecordWrite } from '../types';

const namedFields = (record: object) => Object.entries(record).flatMap(([name, value]) => (value === undefined ? [] : name));

/**
 * Stores all records or none, now or not at all. The first record is read
 * before, so that a save on its way fails when a newer one has overtaken it.
 */
export function saveTo({ transactions, profileRef, ...cloud }: Cloud): Backend['save'] {
  const { database, doc, runTransaction, serverTimestamp } = transactions;
  const collections = {
    cam_arrival_movement: cloud.cam_arrival_movement_ref,
    cam_visa_online_movement: cloud.cam_visa_online_movement_ref,
    invoice: cloud.invoiceRef,
    notifications: cloud.notificationRef,
    profiles: () => profileRef(accountKey()),
  };
  const placeOf = ({ collection, record }: RecordWrite) => doc(database, collections[collection]().path, record.key);

  /** Times that were read come as the streams' own kind. */
  function toStored(value: unknown): unknown {
    if (typeof value !== 'object' || value === null || value instanceof Date) return value;
    if (Array.isArray(value)) return value.map(toStored);
    if (isTimeMarker(value)) return serverTimestamp();
    if ('toDate' in value && typeof value.toDate === 'function') return value.toDate();
    return Object.fromEntries(Object.entries(value).map(([name, child]) => [name, toStored(child)]));
  }

  return async (writes) => {
    const [first] = writes;
    if (!first) return;
    let isOver = false;
    const work = runTransaction(database, async (transaction) => {
      if (isOver) throw new Error('timeout');
      await transaction.get(placeOf(first));
      for (const write of writes) {
        transaction.set(placeOf(write), toStored(write.record) as Record<string, unknown>, { mergeFields: namedFields(write.record) });
      }
    });
    await raceTimeOut(work).finally(() => (isOver = true));
  };
}
