import { fileAddress, readBlob } from '@/platform/files';
import { logFailure } from '@/platform/logFailure';
import { openCloud } from '@/services/cloud';
import { newKey } from '@/services/newKey';
import type { Session } from '@/services/session/current';
import { isPicture, sendOnce, storeFile } from '@/services/uploads';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { pageKey } from '@/shared/utilities/dates';
import { checkUrl, splitExtension, splitFileName } from '@/shared/utilities/fileNames';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';

const PREVIEW = { width: 100, height: 100, quality: 0.1 };
const COVER = { width: 1980, height: 1080, quality: 0.6 };

const openPictures = () => import('@/platform/pictures');

async function createBlurHash(address: string): Promise<string> {
  const { readBlurHash, shrinkPicture } = await openPictures();
  return readBlurHash((await shrinkPicture(address, PREVIEW)).address, [4, 3]);
}

/** For previews, which only make waiting nicer: when a preview can't be made, the picture is sent without it. */
const orNothing = <Answer>(work: Promise<Answer>): Promise<Answer | undefined> =>
  work.catch((error: unknown) => {
    logFailure('A picture goes without its preview', error);
    return undefined;
  });

/** Uploads a local file, and returns what the server tells about the stored file. */
async function store(session: Session, filename: string, address: string, fileType: string | undefined) {
  const content = await session.during(readBlob(address));
  const downloadUrl = await storeFile(filename, content, fileType, session);
  const { getMetadata, ref, storageRef } = await openCloud();
  const { size, md5Hash } = await session.during(raceTimeOut(getMetadata(ref(storageRef(), filename))));
  return { filename, downloadUrl, fileSize: size, md5Hash };
}

/** Makes a small picture for a photo that is sent as a file. */
async function createCoverPhoto(session: Session, stem: string, name: string, address: string): Promise<AttachmentFile> {
  const { shrinkPicture } = await openPictures();
  const small = (await shrinkPicture(address, COVER)).address;
  const fileType = 'image/jpeg';
  const stored = await store(session, `${stem}_photo_cover.jpg`, small, fileType);
  return { ...stored, key: newKey(), type: 'image', fileType, name: `${name}_photo_cover.jpg`, blurHash: await orNothing(createBlurHash(small)) };
}

/** "photo/IMG_0001_<time>_<key>". The key keeps two files apart that have the same name and were made in the same second. */
const stemOf = ({ type, name, key }: AttachmentFile) =>
  `${type || 'file'}/${splitFileName(name ?? '')
    .replace(/[./\\#?[\]*]/g, '_')
    .slice(0, 100)}_${pageKey()}_${key}`;

async function send(session: Session, file: AttachmentFile, isCompressed: boolean): Promise<AttachmentFile> {
  const address = await fileAddress(file.downloadUrl);
  const isSmallPicture = isCompressed && isPicture(file);
  const stem = stemOf(file);
  const extension = isSmallPicture ? '.jpg' : splitExtension(file.name ?? '');
  const fileType = isSmallPicture ? 'image/jpeg' : (file.fileType ?? undefined);
  const stored = { ...file, ...(await store(session, stem + extension, address, fileType)) };
  if (isPicture(file)) stored.blurHash = await orNothing(createBlurHash(address));
  if (!isCompressed && file.fileType === 'photo') {
    stored.cover = await orNothing(createCoverPhoto(session, stem, splitFileName(file.name ?? ''), address));
  }
  return stored;
}

/** Uploads one file of a message. A file that is on the server already isn't sent again. */
const uploadFile = async (session: Session, file: AttachmentFile, isCompressed: boolean): Promise<AttachmentFile> =>
  checkUrl(file.downloadUrl) ? file : sendOnce(session, file, () => send(session, file, isCompressed));

/** Uploads all files of a message. When one of them fails, the whole upload fails, so that no file is ever missing. */
export const uploadFileList = (session: Session, files: readonly AttachmentFile[] | null | undefined, isCompressed: boolean): Promise<AttachmentFile[]> =>
  Promise.all((files ?? []).map((file) => uploadFile(session, file, isCompressed)));
