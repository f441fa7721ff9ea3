import { profileRecord } from '@/shared/domain/travellers/profileRecord';
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { Profile, TravellerDetail } from '@/shared/domain/records/traveller';
import { getEdition } from '@/shared/edition';
import { getBackend } from '../backend';
import { isCounterDevice } from '../session/counter';
import { storeRecords, writeTo } from './storeRecords';

/**
 * Saves a traveller's profile, also in the local table. Gives the stored profile, which
 * the next save of the same form needs; null when the server hasn't confirmed it.
 */
export async function onSaveProfile(form: TravellerDetail, existing: Profile | null): Promise<Profile | null> {
  const edition = getEdition();
  // Many travellers use a counter, so it uploads no pictures and keeps no profiles on the device.
  const isCounter = edition === 'global' && isCounterDevice();
  let profile: Profile | null = null;

  const isSaved = await storeRecords(
    getBackend(),
    async ({ account, createId, serverTimestamp, uploadMultiFile }) => {
      const store = async (file: AttachmentFile | null | undefined) => {
        // `undefined` leaves pictures that another device has stored as they are.
        if (isCounter) return undefined;
        if (!file) return null;
        const [stored] = await uploadMultiFile([file]);
        if (!stored) throw new Error('A picture could not be uploaded');
        return stored;
      };
      const [passport, photo] = [await store(form.passport), await store(form.photo)];
      profile = profileRecord({ edition, form, uid: account, existing, passport, photo, newKey: createId(), marker: serverTimestamp() });
      return [writeTo('profiles')(profile)];
    },
    { isPulled: isCounter },
  );
  return isSaved ? profile : null;
}
