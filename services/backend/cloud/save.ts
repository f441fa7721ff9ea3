import {
  cam_arrival_movement_ref,
  cam_visa_online_movement_ref,
  type CollectionReference,
  doc,
  firestore,
  invoiceRef,
  notificationRef,
  profileRef,
  runTransaction,
} from '@/services/references';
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

const placeOf = ({ collection, record }: RecordWrite) => doc(collections[collection](), record.key);

const namedFields = (record: object) => Object.entries(record).flatMap(([name, value]) => (value === undefined ? [] : name));

/**
 * Stores all records or none. A batch of the SDK would wait for the connection
 * and go out later, when the person was long told that it failed. This goes out
 * now; and reading the first record makes a late arrival fail when a newer save
 * has overtaken it.
 */
export async function save(writes: readonly RecordWrite[]): Promise<void> {
  const [first] = writes;
  if (!first) return;
  let isOver = false;
  const work = runTransaction(firestore, async (transaction) => {
    if (isOver) throw new Error('timeout');
    await transaction.get(placeOf(first));
    for (const write of writes) transaction.set(placeOf(write), write.record, { mergeFields: namedFields(write.record) });
  });
  await raceTimeOut(work).finally(() => (isOver = true));
}
