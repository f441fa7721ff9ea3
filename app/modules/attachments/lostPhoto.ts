import { logFailure } from '@/platform/logFailure';
import { findLostPicture } from '@/platform/pictures';
import { draftStore } from '@/services/keyValue';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { attachmentOf } from './attachmentOf';
import { SMALL } from './photoSizes';

/**
 * Android may end the app while its camera is open, to make room for it. A note in
 * the drafts says whose photo is being taken, so that it gets there when the form comes back.
 */

export interface PhotoPlace {
  /** The name of the form's draft. */
  form: string;
  field: string;
}

const NOTE = 'camera';

/** Each picker begins and ends with this: what is chosen later is never taken for the lost photo. */
export function notePlace(place?: PhotoPlace): void {
  if (place) draftStore.set(NOTE, JSON.stringify({ keptAt: Date.now(), values: place }));
  else draftStore.remove(NOTE);
}

/** The photo that was being taken for this form when the app ended, once. */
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
