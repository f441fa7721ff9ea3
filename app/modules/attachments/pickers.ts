import { pickDocuments } from '@/platform/documents';
import { pickPictures, type PictureLimits, takePicture } from '@/platform/pictures';
import { getEdition } from '@/shared/edition';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { i18n, strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/alerts';
import { whilePreparing } from './preparing';
import { attachmentOf } from './records';
import { checkLimitSizeSelect } from './sizeLimit';

/** The device's own pickers. Each gives an empty list when the person chose nothing. */

const SMALL = { width: 720, quality: 0.5 };
const LARGE = { width: 1280, quality: 0.5 };

export async function onCamera(): Promise<AttachmentFile[]> {
  const picture = await whilePreparing((onChosen) => takePicture({ ...SMALL, onChosen }));
  return picture ? [attachmentOf(picture)] : [];
}

const choosePictures = (limits: PictureLimits, multiple: boolean) => whilePreparing((onChosen) => pickPictures({ ...limits, multiple, onChosen }));

export const onLibrary = async (multiple = false): Promise<AttachmentFile[]> => (await choosePictures(SMALL, multiple)).map(attachmentOf);

/** Larger pictures, and their size in pixels with them. */
export const onLibraryV2 = async (multiple = false): Promise<AttachmentFile[]> =>
  (await choosePictures(LARGE, multiple)).map((picture) => ({ ...attachmentOf(picture), width: picture.width || null, height: picture.height || null }));

function refuse(multiple: boolean): void {
  const title = i18n.locale === 'kh' ? 'ឯកសារដែលអ្នកបានជ្រើសរើសធំពេក' : 'The file you selected is too large';
  showAlert(multiple ? strings('invalid') : title, strings('bigFileError'));
}

/** PDF documents. Each one that is too large brings an alert. */
export async function onAttachFile(multiple = false): Promise<AttachmentFile[]> {
  const documents = await pickDocuments({ types: ['application/pdf'], multiple });
  const { taken, refused } = checkLimitSizeSelect(documents, getEdition());
  for (let count = 0; count < refused; count += 1) refuse(multiple);
  return taken.map(attachmentOf);
}
