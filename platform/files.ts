import { Directory, File, Paths } from 'expo-file-system';
import { checkPath } from './filePath';

/**
 * Files of the app's own. Each is named by its path inside the documents folder,
 * never by its whole address: an update of the app moves that folder.
 */
const fileAt = (path: string) => new File(Paths.document, checkPath(path));

/** In bytes; nothing when there is no such file. */
export async function fileSize(path: string): Promise<number | undefined> {
  const { exists, size } = fileAt(path).info();
  return exists ? (size ?? 0) : undefined;
}

/** Makes the file and its folders when they are missing. */
export async function appendToFile(path: string, bytes: Uint8Array): Promise<void> {
  const file = fileAt(path);
  if (!file.exists) file.create({ intermediates: true });
  file.write(bytes, { append: true });
}

/** What stands at the new path is replaced. */
export async function moveFile(from: string, to: string): Promise<void> {
  const target = fileAt(to);
  target.parentDirectory.create({ intermediates: true, idempotent: true });
  await fileAt(from).move(target, { overwrite: true });
}

export async function deleteFile(path: string): Promise<void> {
  const file = fileAt(path);
  if (file.exists) file.delete();
}

/** Deletes all files whose paths begin with this folder's name, and their copies for other apps. */
export async function deleteFolder(folder: string): Promise<void> {
  for (const place of [Paths.document, Paths.cache]) {
    const directory = new Directory(place, checkPath(folder));
    if (directory.exists) directory.delete();
  }
}

/** Copies what an address names, for instance a picture just taken, to a file that stays. It is there whole or not at all. */
export async function keepFile(address: string, path: string): Promise<void> {
  const part = fileAt(`${path}-part`);
  part.parentDirectory.create({ intermediates: true, idempotent: true });
  await new File(address).copy(part, { overwrite: true });
  await part.move(fileAt(path), { overwrite: true });
}

/** An address for this run, to draw, open, share or upload the file. */
export const fileAddress = async (path: string): Promise<string> => fileAt(path).uri;

/** The content behind a local address in the form that uploads take. */
export function readBlob(address: string): Promise<Blob> {
  // Only React Native's own request makes blobs that its uploads can send.
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.responseType = 'blob';
    request.onload = () => resolve(request.response as Blob);
    request.onerror = () => reject(new Error('The file cannot be read'));
    request.open('GET', address);
    request.send();
  });
}
