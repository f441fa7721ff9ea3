import { logFailure } from '@/platform/logFailure';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { notePlace, type PhotoPlace } from './lostPhoto';

/** Hands on the files that a picker returns. When the person chooses nothing, nothing changes. When the picker fails, the person is told. */
export async function answerPicked(pick: () => Promise<AttachmentFile[]>, answer: (files: AttachmentFile[]) => void, place?: PhotoPlace): Promise<void> {
  notePlace(place);
  try {
    const files = await pick();
    if (files.length > 0) answer(files);
  } catch (error) {
    logFailure('Nothing could be attached', error);
    showAlert(strings('notAttached'), strings('Somethingwentwrongpleasetryagain'));
  }
  notePlace();
}
