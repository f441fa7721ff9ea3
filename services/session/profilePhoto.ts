import { logFailure } from '@/platform/logFailure';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { storeFile } from '../uploads';

/** The picture at a provider's address; null without an address. */
async function fetchSocialProfileImage(address: string | null | undefined): Promise<Blob | null> {
  if (!address) return null;
  const answer = await raceTimeOut(fetch(address));
  if (answer.status !== 200) throw new Error('Failed to fetch image');
  const photo = await raceTimeOut(answer.blob());
  if (!photo.type.startsWith('image/')) throw new Error('Not an image');
  return photo;
}

/**
 * Copies the provider's picture of a person to the cloud and gives its address there,
 * null when there is none. A picture out of reach holds up no sign-in: then it is
 * undefined, and the one that was stored before stays.
 */
export async function storeProfilePhoto(uid: string, address: string | null | undefined): Promise<string | null | undefined> {
  try {
    const photo = await fetchSocialProfileImage(address);
    return photo && (await storeFile(`user/${uid}`, photo));
  } catch (error) {
    logFailure('The account photo could not be copied', error);
    return undefined;
  }
}
