import { compressAudio, compressVideo } from '@/platform/compressor';
import { newKey } from '@/services/newKey';
import type { Session } from '@/services/session/current';
import { checkIsPhOrContact, isPicture, shrinkForUpload } from '@/services/uploads';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { strings } from '@/shared/i18n/catalogue';
import { tellLeftOut } from '@/shared/ui/popups/tellLeftOut';
import { getCachePathFile, keepChosenFile } from '../files/chatFiles';

type Prepared = Pick<AttachmentFile, 'downloadUrl' | 'width' | 'height' | 'fileSize'>;

/** Prepares a file for sending: pictures, films and sound are made smaller. */
async function compressFile(file: AttachmentFile): Promise<Prepared> {
  if (isPicture(file)) {
    const { address: downloadUrl, width, height, size } = await shrinkForUpload(file.downloadUrl, 0.7);
    return { downloadUrl, width, height, fileSize: size };
  }
  const address = await checkIsPhOrContact(file.downloadUrl);
  if (file.type === 'audio') return { downloadUrl: await compressAudio(address) };
  if (file.type === 'video') return { downloadUrl: await compressVideo(address) };
  return { downloadUrl: address };
}

const prepare = async (file: AttachmentFile, isCompressed: boolean): Promise<Prepared> =>
  isCompressed ? compressFile(file) : { downloadUrl: await checkIsPhOrContact(file.downloadUrl) };

/**
 * Copies the chosen files to a place where they stay before and after they are sent. The copies get new keys, since the keys of a photo library mean
 * other pictures on other phones. When a file can't be read, the person is told its name, and the other files are still sent.
 */
export async function keepFiles(session: Session, messageKey: string, chosen: readonly AttachmentFile[], isCompressed: boolean): Promise<AttachmentFile[]> {
  const files: AttachmentFile[] = [];
  const unreadable: string[] = [];
  // One after the other, since large photos need much memory.
  for (const { id: _libraryId, ...file } of chosen) {
    const ready = await session.during(prepare(file, isCompressed)).catch(() => undefined);
    session.check();
    if (!ready) {
      unreadable.push(file.name || strings('photos'));
      continue;
    }
    const kept = { ...file, ...ready, key: newKey() };
    const path = getCachePathFile(messageKey, kept);
    await keepChosenFile(session, kept.downloadUrl, path);
    files.push({ ...kept, downloadUrl: path });
  }
  tellLeftOut('photoUnreadable', unreadable);
  return files;
}
