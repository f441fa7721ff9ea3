import { downloadFile } from '@/platform/download';
import { deleteFile, fileAddress, fileSize } from '@/platform/files';
import { FilenameType, type PersonalFolder } from '@/services/personalFiles';
import { currentSession } from '@/services/session/current';
import { wholeAddress } from '@/shared/ui/thumbnails';
import { checkUrl, splitExtension } from '@/shared/utilities/fileNames';
import { removeSpace } from '@/shared/utilities/texts';

/** A file on the web, and where it is kept. */
interface Resource {
  key: string;
  downloadUrl: string;
  filenameType: PersonalFolder;
}

/** A record that names a file, perhaps one address for each kind. */
type FileRecord = { key: string; name: string; downloadUrl?: string } & Partial<Record<PersonalFolder, string>>;

export const mapDataToResource = (record: Resource | FileRecord, filenameType: PersonalFolder): Resource =>
  'filenameType' in record ? record : { key: `${record.key}_${record.name}`, downloadUrl: record[filenameType] || record.downloadUrl || '', filenameType };

/** Where a download is kept. The name comes from outside: only letters and digits of it count. */
export const createFilePath = (folder: PersonalFolder, name: string): string =>
  `${folder}/${removeSpace(name).replace(/[^a-z\d]/gi, '-')}${splitExtension(name).replace(/[^a-z\d.]/gi, '')}`;

/** Fetches the file once, and gives its address on the device. */
export async function saveResource({ key, downloadUrl, filenameType }: Resource): Promise<string> {
  const session = currentSession();
  const path = createFilePath(filenameType, key);
  const fetchFile = async () => {
    await downloadFile(downloadUrl, path);
    // The person's other files have left with them.
    if (session.isOver) await deleteFile(path);
  };
  if ((await fileSize(path)) === undefined) await session.during(fetchFile());
  return fileAddress(path);
}

/** The local address of an attached file, which may still be on the web only. */
export async function validateFilePath(downloadUrl: string, key: string): Promise<string> {
  const address = wholeAddress(downloadUrl);
  return checkUrl(address) ? saveResource(mapDataToResource({ key, name: key, downloadUrl: address }, FilenameType.FileDownloadURL)) : address;
}
