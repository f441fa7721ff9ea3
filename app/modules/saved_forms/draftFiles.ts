import { deleteFolder, fileAddress, keepFile, readFileSize } from '@/platform/files';
import { logFailure } from '@/platform/logFailure';
import { createFilePath, FilenameType, writePersonalFile } from '@/services/personalFiles';
import { currentSession } from '@/services/session/current';
import { onPersonLeft } from '@/services/session/events';
import { checkIsPhOrContact, storedCopyOf } from '@/services/uploads';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { splitExtension } from '@/shared/utilities/fileNames';

/** The files of a draft that aren't uploaded yet. Their addresses may stop working when the app ends, so the device keeps copies. */

/** In a draft such a file has no address, but the path of its copy. */
type KeptFile = AttachmentFile & { keptAs?: string };

const isUnsent = (value: unknown): value is KeptFile => /^(?!https?:)/.test((value as Partial<AttachmentFile> | null)?.downloadUrl ?? 'http:');

type Change = (file: KeptFile) => KeptFile | undefined;

/** Replaces all files in the values that aren't uploaded yet, including files of members. If a file no longer exists, the value stays without it. */
function changeUnsent(value: unknown, change: Change): unknown {
  if (isUnsent(value)) return change(value);
  if (Array.isArray(value)) return value.map((entry) => changeUnsent(entry, change)).filter((entry) => entry !== undefined);
  if (!value || Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, changeUnsent(entry, change)]));
}

/** The paths of all copies that exist or are being made. */
const copied = new Set<string>();
onPersonLeft(() => copied.clear());

function keepCopy({ key, name, downloadUrl }: AttachmentFile): string {
  const path = createFilePath(FilenameType.FormFiles, key + splitExtension(name ?? ''));
  if (copied.has(path)) return path;
  copied.add(path);
  writePersonalFile(currentSession(), path, async () => keepFile(await checkIsPhOrContact(downloadUrl), path)).catch((error: unknown) => {
    copied.delete(path);
    logFailure('A chosen file is not kept with its draft', error);
  });
  return path;
}

/** Prepares the values for a draft: files that aren't uploaded yet are copied, and named by their copies. */
export const keepUnsent = (values: object): object =>
  changeUnsent(values, (file) => {
    if (file.keptAs) return file;
    const stored = storedCopyOf(file);
    if (stored) return stored;
    return file.downloadUrl ? { ...file, downloadUrl: '', keptAs: keepCopy(file) } : undefined;
  }) as object;

/** The paths of the copies that a draft names. */
function copiesIn(values: object): string[] {
  const paths: string[] = [];
  changeUnsent(values, (file) => {
    paths.push(file.keptAs ?? '');
    return file;
  });
  return paths;
}

export const holdsUnsent = (values: object): boolean => copiesIn(values).length > 0;

/** The values of a draft, in which the files have addresses that work now. */
export async function openUnsent(values: object): Promise<object> {
  const addresses = new Map<string, string>();
  for (const path of copiesIn(values)) {
    const isThere = (await readFileSize(path).catch(() => undefined)) !== undefined;
    if (!isThere) continue;
    addresses.set(path, await fileAddress(path));
    copied.add(path);
  }
  return changeUnsent(values, ({ keptAs = '', ...file }) => {
    const downloadUrl = addresses.get(keptAs);
    return downloadUrl ? { ...file, downloadUrl } : undefined;
  }) as object;
}

/** Deletes all copies. Call this function when there is no draft left that could name one. */
export function forgetCopies(): void {
  copied.clear();
  deleteFolder(FilenameType.FormFiles).catch((error: unknown) => logFailure('Copies of chosen files were not deleted', error));
}
