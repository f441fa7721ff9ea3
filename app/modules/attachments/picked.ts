import { reasonOf } from '@/services/reasonOf';
import type { AttachmentFile } from '@/shared/domain/records/files';

/** Answers with what a picker brings. When it fails, or nothing is chosen, everything stays as it was. */
export const answerPicked = (picking: Promise<AttachmentFile[]>, answer: (files: AttachmentFile[]) => void): void =>
  void picking.then(
    (files) => {
      if (files.length > 0) answer(files);
    },
    (error: unknown) => console.warn('Nothing could be attached:', reasonOf(error)),
  );
