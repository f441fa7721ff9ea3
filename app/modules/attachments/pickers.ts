import { pickDocuments } from '@/platform/documents';
import { openApplicationSettings } from '@/platform/links';
import { logFailure } from '@/platform/logFailure';
import { type ChosenPictures, pickPictures, type PictureLimits, takePicture } from '@/platform/pictures';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { tellLeftOut } from '@/shared/ui/popups/tellLeftOut';
import { whilePreparing } from './preparing';
import { attachmentOf } from './attachmentOf';
import { sortDocuments } from './documentFaults';
import { LARGE, SMALL } from './photoSizes';

/** The device's own pickers. Each gives an empty list when the person chose nothing, and names what can't be taken. */

function readable({ pictures, unreadable }: ChosenPictures) {
  tellLeftOut('photoUnreadable', unreadable);
  return pictures;
}

const tellCameraRefused = () =>
  void showAlert(strings('CameraPermissionHasBeenOff'), strings('cameraInSettings'), [
    { text: strings('cancel'), style: 'cancel' },
    { text: strings('openSettings'), onPress: () => void openApplicationSettings() },
  ]);

export async function onCamera(): Promise<AttachmentFile[]> {
  const taken = await whilePreparing((onChosen) => takePicture({ ...SMALL, onChosen }));
  if (taken !== 'refused') return readable(taken).map(attachmentOf);
  tellCameraRefused();
  return [];
}

/**
 * A phone's chooser hands over all that was chosen, or nothing: one file that lies in the cloud
 * and can't be fetched keeps out the others. Nobody says which one, so the person finds out one by one.
 */
async function allOrNone<Chosen>(choosing: Promise<Chosen>, none: Chosen): Promise<Chosen> {
  try {
    return await choosing;
  } catch (error) {
    logFailure('The chosen files could not be fetched', error);
    showAlert(strings('notAttached'), strings('chooseOneByOne'));
    return none;
  }
}

const choosePictures = async (limits: PictureLimits, multiple: boolean) =>
  readable(
    await allOrNone(
      whilePreparing((onChosen) => pickPictures({ ...limits, multiple, onChosen })),
      { pictures: [], unreadable: [] },
    ),
  );

export const onLibrary = async (multiple = false): Promise<AttachmentFile[]> => (await choosePictures(SMALL, multiple)).map(attachmentOf);

/** Larger pictures, and their size in pixels with them. */
export const onLibraryV2 = async (multiple = false): Promise<AttachmentFile[]> =>
  (await choosePictures(LARGE, multiple)).map((picture) => ({ ...attachmentOf(picture), width: picture.width || null, height: picture.height || null }));

/** PDF documents. */
export async function onAttachFile(multiple = false): Promise<AttachmentFile[]> {
  const { taken, leftOut } = sortDocuments(await allOrNone(pickDocuments({ types: ['application/pdf'], multiple }), []));
  for (const [fault, names] of leftOut) tellLeftOut(fault, names);
  return taken.map(attachmentOf);
}
