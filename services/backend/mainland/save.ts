import { API_ENDPOINT, pathTo } from '@/services/rest/endpoints';
import type { Backend, RecordWrite, SavedCollection } from '../types';
import type { Service } from './serviceOf';

/** Merges all writes for the same key into one record. */
function batchOf(writes: readonly RecordWrite[], collection: SavedCollection): Record<string, object> {
  const records: Record<string, object> = {};
  for (const { record } of writes.filter((write) => write.collection === collection)) records[record.key] = { ...records[record.key], ...record };
  return records;
}

const batches = [
  ['cam_visa_online_movement', API_ENDPOINT.BATCH_SET_VISA_ONLINE_MOVEMENT],
  ['cam_arrival_movement', API_ENDPOINT.BATCH_SET_ARRIVAL_MOVEMENT],
  ['notifications', API_ENDPOINT.BATCH_SET_NOTIFICATION],
] as const;

/** The service accepts only whole profiles, so the cloud gets the mark that a profile is deleted. */
const isRemovedProfile = ({ collection, record }: RecordWrite): boolean => collection === 'profiles' && record.isDeleted === true;

/**
 * The service takes each kind of record in a request of its own. Records that others refer to are sent
 * first, so that after a save that fails half-way, no stored record refers to a missing one.
 */
export const saveTo =
  ({ post }: Service, saveInCloud: Backend['save']): Backend['save'] =>
  async (all) => {
    await saveInCloud(all.filter(isRemovedProfile));
    const writes = all.filter((write) => !isRemovedProfile(write));
    for (const [key, invoice] of Object.entries(batchOf(writes, 'invoice'))) await post(pathTo(API_ENDPOINT.SET_INVOICE, key), invoice);
    for (const profile of Object.values(batchOf(writes, 'profiles'))) await post(API_ENDPOINT.CREATE_USER_PROFILE, profile);
    for (const [collection, endpoint] of batches) {
      const records = batchOf(writes, collection);
      if (Object.keys(records).length > 0) await post(endpoint, records);
    }
  };
