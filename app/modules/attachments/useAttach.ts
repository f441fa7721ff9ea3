import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { isIOS } from '@/platform/device';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { type Navigation, openRoute } from '@/shared/routes';
import { openActionSheet } from '@/shared/ui/popups/actionSheet';
import { mergeArrays } from '@/shared/utilities/lists';
import type { PhotoPlace } from './lostPhoto';
import { answerPicked } from './picked';
import { onAttachFile, onCamera, onLibrary } from './pickers';
import { useSelectedImages } from './selection';

export interface AttachRequest {
  /** The kind of file to attach. Only 'documents' may be PDF files. */
  kind: 'portrait' | 'passport' | 'documents';
  several?: boolean;
  /** The files that the list already has. With them, the answer is the whole new list. */
  attached?: readonly AttachmentFile[] | null;
  /** Whether the files that the list already has can't be removed. */
  isAdding?: boolean;
  /** The form's field for a camera photo, in case the system ends the app while the camera is open. */
  place?: PhotoPlace;
}

const TITLES: Record<AttachRequest['kind'], TextKey> = { portrait: 'ProfilePhoto', passport: 'passportPhoto', documents: 'Attachments' };

interface Source {
  code: TextKey;
  pick: (multiple?: boolean) => Promise<AttachmentFile[]>;
}

const AttachButtons: readonly Source[] = [
  { code: 'camera', pick: onCamera },
  { code: 'photos', pick: onLibrary },
];

const AttachFileButtons: readonly Source[] = [{ code: 'files', pick: onAttachFile }, ...AttachButtons];

/**
 * Lets the person attach files in the way that is usual on their device: iPhones open the picker's own screen, all other devices a menu of sources.
 * When the person chooses nothing, `answer` isn't called.
 */
export function useAttach() {
  const navigation = useNavigation<Navigation>();
  return useCallback(
    ({ kind, several = false, attached, isAdding, place }: AttachRequest, answer: (files: AttachmentFile[]) => void): void => {
      const title = strings(TITLES[kind]);
      if (isIOS) {
        const isOnlyPicture = ({ type }: AttachmentFile) => type === 'image' || type === 'photo';
        if (several) useSelectedImages.getState().onSelectedFiles(attached ?? []);
        openRoute(navigation, 'ATTACHMENT', {
          title,
          disable_remove: isAdding,
          disable_files: kind !== 'documents' && !several,
          initial: attached?.every(isOnlyPicture) === false ? 'FILES' : 'GALLERY',
          ...(several ? { onSave: (files) => answer(mergeArrays([stillSelected(attached), files])) } : { cb: (file) => answer([file]) }),
        });
        return;
      }
      openActionSheet({
        title,
        items: kind === 'documents' ? AttachFileButtons : AttachButtons,
        field: 'code',
        onSelectedItem: ({ pick }) =>
          void answerPicked(
            () => pick(several),
            (files) => answer(mergeArrays([attached ?? [], files])),
            place,
          ),
      });
    },
    [navigation],
  );
}

/** The picker's screen also shows the files that were attached before, and the person may have removed some of them. */
const stillSelected = (attached: readonly AttachmentFile[] | null | undefined) => {
  const { selectedImages } = useSelectedImages.getState();
  return (attached ?? []).filter(({ key }) => selectedImages.some((selected) => selected.key === key));
};
