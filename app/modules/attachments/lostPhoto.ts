import { logFailure } from '@/platform/logFailure';
import { findLostPicture } from '@/platform/pictures';
import { draftStore } from '@/services/keyValue';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { attachmentOf } from './attachmentOf';
import { SMALL } from './photoSizes';

/**
 * Android may end the app while its camera is open, to free memory. A note among the drafts says for which field the photo is being taken, so that
 * the photo gets there when the form opens again.
 */

export interface PhotoPlace {
  /** The name of the form's draft. */
  form: string;
  field: string;
}

const NOTE = 'camera';

/** Each picker calls this function when it starts and when it ends, so that a file that is chosen later is never taken for the lost photo. */
export function notePlace(place?: PhotoPlace): void {
  if (place) draftStore.set(NOTE, JSON.stringify({ keptAt: Date.now(), values: place }));
  else draftStore.remove(NOTE);
}

/** The photo that was being taken for this form when the app ended. It is returned only once. */
export async function takeLostPhoto(form: string): Promise<{ field: string; photo: AttachmentFile } | undefined> {
  const { keptAt = 0, values } = JSON.parse(draftStore.getText(NOTE) ?? '{}') as { keptAt?: number; values?: PhotoPlace };
  if (values?.form !== form) return undefined;
  notePlace();
  try {
    const picture = await findLostPicture(keptAt, SMALL);
    return picture && { field: values.field, photo: attachmentOf(picture) };
  } catch (error) {
    logFailure('The photo of a camera that outlived the application can’t be read', error);
    return undefined;
  }
}
