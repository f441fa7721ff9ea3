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

/** The device's own pickers. Each returns an empty list when the person chose nothing, and tells the person which files can't be used. */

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
 * The file chooser of a phone returns all chosen files or none: if one of them lies in the cloud and can't be downloaded, the others are lost too.
 * The phone doesn't say which file it was, so the person is asked to choose the files one by one.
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

/** Larger pictures, with their size in pixels. */
export const onLibraryV2 = async (multiple = false): Promise<AttachmentFile[]> =>
  (await choosePictures(LARGE, multiple)).map((picture) => ({ ...attachmentOf(picture), width: picture.width || null, height: picture.height || null }));

/** PDF documents. */
export async function onAttachFile(multiple = false): Promise<AttachmentFile[]> {
  const { taken, leftOut } = sortDocuments(await allOrNone(pickDocuments({ types: ['application/pdf'], multiple }), []));
  for (const [fault, names] of leftOut) tellLeftOut(fault, names);
  return taken.map(attachmentOf);
}
