import { pickDocuments } from '@/platform/documents';
import { openApplicationSettings } from '@/platform/links';
import { type ChosenPictures, pickPictures, type PictureLimits, takePicture } from '@/platform/pictures';
import { getEdition } from '@/shared/edition';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { i18n, strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { tellLeftOut } from '@/shared/ui/popups/tellLeftOut';
import { whilePreparing } from './preparing';
import { attachmentOf } from './attachmentOf';
import { checkLimitSizeSelect, LARGE, SMALL } from './sizeLimit';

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

const choosePictures = async (limits: PictureLimits, multiple: boolean) =>
  readable(await whilePreparing((onChosen) => pickPictures({ ...limits, multiple, onChosen })));

export const onLibrary = async (multiple = false): Promise<AttachmentFile[]> => (await choosePictures(SMALL, multiple)).map(attachmentOf);

/** Larger pictures, and their size in pixels with them. */
export const onLibraryV2 = async (multiple = false): Promise<AttachmentFile[]> =>
  (await choosePictures(LARGE, multiple)).map((picture) => ({ ...attachmentOf(picture), width: picture.width || null, height: picture.height || null }));

function refuse(multiple: boolean): void {
  const title = i18n.locale === 'kh' ? 'ឯកសារដែលអ្នកបានជ្រើសរើសធំពេក' : 'The file you selected is too large';
  showAlert(multiple ? strings('invalid') : title, strings('bigFileError'));
}

const PDF = 'application/pdf';

/** Many a chooser lets through what it wasn't asked for, and some don't know what a PDF document is. */
const isPdf = ({ name, type }: { name: string; type: string }) => type === PDF || /\.pdf$/i.test(name);

/** PDF documents. Each one that is too large brings an alert. */
export async function onAttachFile(multiple = false): Promise<AttachmentFile[]> {
  const chosen = await pickDocuments({ types: [PDF], multiple });
  tellLeftOut(
    'onlyPdf',
    chosen.filter((file) => !isPdf(file)).map(({ name }) => name),
  );
  const { taken, refused } = checkLimitSizeSelect(chosen.filter(isPdf), getEdition());
  for (let count = 0; count < refused; count += 1) refuse(multiple);
  return taken.map(attachmentOf);
}
