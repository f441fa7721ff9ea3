import { downloadFile } from '@/platform/download';
import { fileAddress, fileSize } from '@/platform/files';
import { PERSONAL_FOLDER } from '@/services/personalFiles';
import { wholeAddress } from '@/shared/ui/thumbnails';
import { checkUrl, splitExtension } from '@/shared/utilities/fileNames';
import { removeSpace } from '@/shared/utilities/texts';

/** Where a download is kept. The name comes from outside: only letters and digits of it count. */
export const createFilePath = (name: string, folder = PERSONAL_FOLDER): string =>
  `${folder}/${removeSpace(name).replace(/[^a-z\d]/gi, '-')}${splitExtension(name).replace(/[^a-z\d.]/gi, '')}`;

/** The local address of an attached file. One that is only on the web is fetched once and kept. */
export async function validateFilePath(downloadUrl: string, key: string): Promise<string> {
  const address = wholeAddress(downloadUrl);
  if (!checkUrl(address)) return address;
  const path = createFilePath(key);
  if ((await fileSize(path)) === undefined) await downloadFile(address, path);
  return fileAddress(path);
}
