import { logFailure } from '@/platform/logFailure';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { storeFile } from '../uploads';

/** Fetches the person's picture from Google or Apple; null without an address. */
async function fetchSocialProfileImage(address: string | null | undefined): Promise<Blob | null> {
  if (!address) return null;
  const answer = await raceTimeOut(fetch(address));
  if (answer.status !== 200) throw new Error('Failed to fetch image');
  const photo = await raceTimeOut(answer.blob());
  if (!photo.type.startsWith('image/')) throw new Error('Not an image');
  return photo;
}

/**
 * Copies the person's picture from Google or Apple to the cloud, and gives its new address; null when
 * there is no picture. When the copy fails, the result is undefined: the sign-in goes on, and the
 * picture that was stored before stays.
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
