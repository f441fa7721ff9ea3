import type { Cloud } from '@/services/cloud';
import type { Session } from '@/services/session/current';
import { isTimeMarker } from '@/shared/utilities/dates';
import type { Backend, RecordWrite } from '../types';
import { transact } from './transact';

const namedFields = (record: object) => Object.entries(record).flatMap(([name, value]) => (value === undefined ? [] : name));

/** Stores all records or none. The first record is read before, so that a slow save fails when a newer save was stored first. */
export function saveTo(cloud: Cloud, session: Session): Backend['save'] {
  const { database, doc, serverTimestamp } = cloud.transactions;
  const collections = {
    cam_arrival_movement: cloud.cam_arrival_movement_ref,
    cam_visa_online_movement: cloud.cam_visa_online_movement_ref,
    invoice: cloud.invoiceRef,
    notifications: cloud.notificationRef,
    profiles: () => cloud.profileRef(session.account),
  };
  const placeOf = ({ collection, record }: RecordWrite) => doc(database, collections[collection]().path, record.key);

  /** Converts times that were read with `firebase.ts`, because `transactions.ts` has its own type for them. */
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
    await transact(cloud, session, async (transaction) => {
      await transaction.get(placeOf(first));
      for (const write of writes) {
        transaction.set(placeOf(write), toStored(write.record) as Record<string, unknown>, { mergeFields: namedFields(write.record) });
      }
    });
  };
}
