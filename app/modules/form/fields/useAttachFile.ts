import { useCallback, useEffect, useEffectEvent } from 'react';
import { type AttachRequest, takeLostPhoto, useAttach } from '@/app/modules/attachments';
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { useFormActions, useFormState } from '../steps/useStepForm';

/** The fields that accept only photos. */
const PHOTOS: Partial<Record<keyof FormValues, AttachRequest['kind']>> = { photo: 'portrait', passport: 'passport' };

/** Lets the person attach a file to a field, or several files where the field holds a list. */
export function useAttachFile() {
  const attach = useAttach();
  const { store, set, draftKey } = useFormActions();
  useLostPhoto();
  return useCallback(
    (field: keyof FormValues) => {
      const { refOtherDocumentsFiles } = store.getState().values;
      const place = draftKey ? { form: draftKey, field } : undefined;
      if (field === 'refOtherDocumentsFiles')
        attach({ kind: 'documents', several: true, attached: refOtherDocumentsFiles, place }, (files) => set(field, files));
      else attach({ kind: PHOTOS[field] ?? 'documents', place }, ([file]) => set(field as 'photo', file as AttachmentFile));
    },
    [attach, store, set, draftKey],
  );
}

/** If the system ended the app while a photo was being taken, puts that photo into its field. */
function useLostPhoto() {
  const { store, set, draftKey } = useFormActions();
  const isLoading = useFormState((state) => state.isLoading);
  const bringBack = useEffectEvent(async (form: string) => {
    const lost = await takeLostPhoto(form);
    if (lost?.field === 'refOtherDocumentsFiles') set(lost.field, [...(store.getState().values.refOtherDocumentsFiles ?? []), lost.photo]);
    else if (lost) set(lost.field as 'photo', lost.photo);
  });
  useEffect(() => {
    if (draftKey && !isLoading) void bringBack(draftKey);
  }, [draftKey, isLoading]);
}
