import { useCallback } from 'react';
import { type AttachRequest, useAttach } from '@/app/modules/attachments';
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { FormValues } from '@/shared/domain/formValues';
import { useFormActions } from '../steps/useStepForm';

/** Fields that take photos only. */
const PHOTOS: Partial<Record<keyof FormValues, AttachRequest['kind']>> = { photo: 'portrait', passport: 'passport' };

/** Lets the person attach a file to a field of the form, or several to the one that holds a list. */
export function useAttachFile() {
  const attach = useAttach();
  const { store, set } = useFormActions();
  return useCallback(
    (field: keyof FormValues) => {
      const { refOtherDocumentsFiles } = store.getState().values;
      if (field === 'refOtherDocumentsFiles') attach({ kind: 'documents', several: true, attached: refOtherDocumentsFiles }, (files) => set(field, files));
      else attach({ kind: PHOTOS[field] ?? 'documents' }, ([file]) => set(field as 'photo', file as AttachmentFile));
    },
    [attach, store, set],
  );
}
