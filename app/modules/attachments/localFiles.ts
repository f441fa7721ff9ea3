import { downloadFile } from '@/platform/download';
import { fileAddress, readFileSize } from '@/platform/files';
import { createFilePath, FilenameType, type PersonalFolder, writePersonalFile } from '@/services/personalFiles';
import { currentSession } from '@/services/session/current';
import { wholeAddress } from '@/shared/ui/pictures/thumbnails';
import { checkUrl } from '@/shared/utilities/fileNames';

/** A file on the web, and the folder in which the device keeps it. */
interface Resource {
  key: string;
  downloadUrl: string;
  filenameType: PersonalFolder;
}

/** A record that names a file. It may have one address for each folder. */
type FileRecord = { key: string; name: string; downloadUrl?: string } & Partial<Record<PersonalFolder, string>>;

const mapDataToResource = (record: Resource | FileRecord, filenameType: PersonalFolder): Resource =>
  'filenameType' in record ? record : { key: `${record.key}_${record.name}`, downloadUrl: record[filenameType] || record.downloadUrl || '', filenameType };

/** Downloads the file if the device doesn't have it yet, and returns its address on the device. */
async function saveResource({ key, downloadUrl, filenameType }: Resource): Promise<string> {
  const session = currentSession();
  const path = createFilePath(filenameType, key);
  if ((await readFileSize(path)) !== undefined) return fileAddress(path);
  return writePersonalFile(session, path, () => downloadFile(downloadUrl, path));
}

/** The local address of an attached file. A file that is only on the web is downloaded first. */
export async function validateFilePath(downloadUrl: string, key: string): Promise<string> {
  const address = wholeAddress(downloadUrl);
  return checkUrl(address) ? saveResource(mapDataToResource({ key, name: key, downloadUrl: address }, FilenameType.FileDownloadURL)) : address;
}
