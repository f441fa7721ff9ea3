/*
 * Decides which callback gets the chosen files. With cb, the first file ends the picker at once;
 * without it, tapped photos gather in the shared selection until selectionConfirmed hands them on.
 * The answers that end the picker go through one gate, which runs the callback and then closes.
 */
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { AttachmentRouteParams } from '@/shared/routeParameters/pickers';
import { useSelectedImages } from '../selection';

/** Hands the chosen files to the screen that opened the picker, and closes the picker. Only the first answer counts. */
export function createAnswers({ cb, onSave, onSaveImages, onSaveFiles }: AttachmentRouteParams, close: () => void) {
  let isAnswered = false;
  const answer = (tell: () => void) => {
    if (isAnswered) return;
    // Set before the callback runs, so a callback that leads back here can't answer again.
    // Cancelling sets it too, so photos that arrive afterwards are dropped.
    isAnswered = true;
    tell();
    close();
  };
  // Needs at least one file, as files[0] is taken unchecked; answerPicked holds back empty lists.
  const picked = (files: AttachmentFile[], several: () => void) => answer(cb ? () => cb(files[0]!) : several);

  return {
    isSingle: Boolean(cb),
    cancel: () => answer(() => {}),
    photoTapped: (photo: AttachmentFile) => {
      if (cb) answer(() => cb(photo));
      else useSelectedImages.getState().onSelectedImage(photo);
    },
    photosPicked: (files: AttachmentFile[]) => picked(files, () => (onSave ?? onSaveImages)?.(files)),
    filesPicked: (files: AttachmentFile[]) =>
      picked(files, () => {
        onSave?.(files);
        onSaveFiles?.(files);
      }),
    selectionConfirmed: () =>
      answer(() => {
        const { type, selectedImages, clear } = useSelectedImages.getState();
        // Copied before clear empties the store, so the receiver has a list of its own.
        const files = [...selectedImages];
        if (!onSaveImages && !onSaveFiles) onSave?.(files);
        else if (type === 'image') onSaveImages?.(files);
        else if (type === 'file') onSaveFiles?.(files);
        clear();
      }),
  };
}

export type Answers = ReturnType<typeof createAnswers>;
