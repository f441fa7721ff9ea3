import { doc, runTransaction, serverTimestamp, transactions } from '@/platform/transactions';
import {
  cam_arrival_movement_ref,
  cam_visa_online_movement_ref,
  type CollectionReference,
  invoiceRef,
  notificationRef,
  profileRef,
} from '@/services/references';
import { isTimeMarker } from '@/shared/utilities/dates';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { accountKey } from '../account';
import type { RecordWrite, SavedCollection } from '../types';

const collections: Record<SavedCollection, () => CollectionReference> = {
  cam_arrival_movement: cam_arrival_movement_ref,
  cam_visa_online_movement: cam_visa_online_movement_ref,
  invoice: invoiceRef,
  notifications: notificationRef,
  profiles: () => profileRef(accountKey()),
};

const placeOf = ({ collection, record }: RecordWrite) => doc(transactions, collections[collection]().path, record.key);

/** Times that were read come as the streams' own kind. */
function toStored(value: unknown): unknown {
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  if (Array.isArray(value)) return value.map(toStored);
  if (isTimeMarker(value)) return serverTimestamp();
  if ('toDate' in value && typeof value.toDate === 'function') return value.toDate();
  return Object.fromEntries(Object.entries(value).map(([name, child]) => [name, toStored(child)]));
}

const namedFields = (record: object) => Object.entries(record).flatMap(([name, value]) => (value === undefined ? [] : name));

/**
 * Stores all records or none, now or not at all. The first record is read
 * before, so that a save on its way fails when a newer one has overtaken it.
 */
export async function save(writes: readonly RecordWrite[]): Promise<void> {
  const [first] = writes;
  if (!first) return;
  let isOver = false;
  const work = runTransaction(transactions, async (transaction) => {
    if (isOver) throw new Error('timeout');
    await transaction.get(placeOf(first));
    for (const write of writes) {
      transaction.set(placeOf(write), toStored(write.record) as Record<string, unknown>, { mergeFields: namedFields(write.record) });
    }
  });
  await raceTimeOut(work).finally(() => (isOver = true));
}
