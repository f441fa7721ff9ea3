import { Directory, File, Paths } from 'expo-file-system';
import { checkPath } from './filePath';

/**
 * The app's own files. Each is named by its path inside the documents folder, never
 * by its whole address, because an update of the app moves the documents folder.
 */
const fileAt = (path: string) => new File(Paths.document, checkPath(path));

/** In bytes; undefined when there is no such file. */
export async function readFileSize(path: string): Promise<number | undefined> {
  const { exists, size } = fileAt(path).info();
  return exists ? (size ?? 0) : undefined;
}

/** Creates the file and its folders when they are missing. */
export async function appendToFile(path: string, bytes: Uint8Array): Promise<void> {
  const file = fileAt(path);
  if (!file.exists) file.create({ intermediates: true });
  file.write(bytes, { append: true });
}

/** Replaces a file that lies at the new path. */
export async function moveFile(from: string, to: string): Promise<void> {
  const target = fileAt(to);
  target.parentDirectory.create({ intermediates: true, idempotent: true });
  await fileAt(from).move(target, { overwrite: true });
}

export async function deleteFile(path: string): Promise<void> {
  const file = fileAt(path);
  if (file.exists) file.delete();
}

/** Deletes all files of a folder, and the copies of them that were made for other apps. */
export async function deleteFolder(folder: string): Promise<void> {
  for (const place of [Paths.document, Paths.cache]) {
    const directory = new Directory(place, checkPath(folder));
    if (directory.exists) directory.delete();
  }
}

/** Copies a file that may soon be deleted, such as a picture just taken, to one that stays. The copy is complete or doesn't exist. */
export async function keepFile(address: string, path: string): Promise<void> {
  const part = fileAt(`${path}-part`);
  part.parentDirectory.create({ intermediates: true, idempotent: true });
  await new File(address).copy(part, { overwrite: true });
  await part.move(fileAt(path), { overwrite: true });
}

/** The address with which the file is drawn, opened, shared or uploaded; valid until the app ends. */
export const fileAddress = async (path: string): Promise<string> => fileAt(path).uri;

/** Reads the content of a local address, in the form that uploads need. */
export function readBlob(address: string): Promise<Blob> {
  // React Native can upload only blobs that its XMLHttpRequest has made.
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.responseType = 'blob';
    request.onload = () => resolve(request.response as Blob);
    request.onerror = () => reject(new Error('The file cannot be read'));
    request.open('GET', address);
    request.send();
  });
}
