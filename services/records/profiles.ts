import { profileRecord } from '@/shared/domain/travellers/profileRecord';
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { Profile, TravellerDetail } from '@/shared/domain/records/traveller';
import { getEdition } from '@/shared/edition';
import { getBackend } from '../backend';
import { isCounterDevice } from '../session/counter';
import { storeRecords, writeTo } from './storeRecords';

/**
 * Saves a traveller's profile and gives it as it was stored, for the next save
 * of the same form; null when the server hasn't got it. The local table is told.
 */
export async function onSaveProfile(form: TravellerDetail, existing: Profile | null): Promise<Profile | null> {
  const edition = getEdition();
  // A counter sees many travellers: it keeps no pictures of them, nor their profiles on the device.
  const isCounter = edition === 'global' && isCounterDevice();
  let profile: Profile | null = null;

  const isSaved = await storeRecords(
    getBackend(),
    async ({ account, createId, serverTimestamp, uploadMultiFile }) => {
      const store = async (file: AttachmentFile | null | undefined) => {
        // What another device has stored of them stays.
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
