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
  /** What is wanted. Only 'documents' may be a PDF file. */
  kind: 'portrait' | 'passport' | 'documents';
  several?: boolean;
  /** The files that a list holds already; the answer then is the whole list. */
  attached?: readonly AttachmentFile[] | null;
  /** None of those can be taken away. */
  isAdding?: boolean;
  /** Where a photo belongs that the camera takes, should the app end meanwhile. */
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
 * Lets the person attach files in the way that their device is used to: an iPhone shows the
 * picker's own screen, every other device a sheet of sources. Without a choice there is no answer.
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

/** The picker's screen shows what is attached already, and lets the person take some of it away. */
const stillSelected = (attached: readonly AttachmentFile[] | null | undefined) => {
  const { selectedImages } = useSelectedImages.getState();
  return (attached ?? []).filter(({ key }) => selectedImages.some((selected) => selected.key === key));
};
