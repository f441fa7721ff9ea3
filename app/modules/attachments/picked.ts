import { reasonOf } from '@/services/reasonOf';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/alerts';

/** Answers with what a picker brings. When nothing is chosen everything stays as it was, and so it does when the picker fails, which is said. */
export const answerPicked = (picking: Promise<AttachmentFile[]>, answer: (files: AttachmentFile[]) => void): void =>
  void picking.then(
    (files) => {
      if (files.length > 0) answer(files);
    },
    (error: unknown) => {
      console.warn('Nothing could be attached:', reasonOf(error));
      showAlert(strings('notAttached'), strings('Somethingwentwrongpleasetryagain'));
    },
  );
