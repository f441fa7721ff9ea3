/*
 * Keeps files in memory, by path, until the process ends. `demand` throws for a missing file,
 * whereas `readFileSize` gives undefined. `fileAddress` packs the whole content into the address
 * itself, so an address given earlier keeps the content of that moment.
 */
import { checkPath } from './filePath';

const files = new Map<string, Uint8Array>();

function demand(path: string): Uint8Array {
  const content = files.get(checkPath(path));
  if (!content) throw new Error('There is no such file');
  return content;
}

export const readFileSize = async (path: string): Promise<number | undefined> => files.get(checkPath(path))?.length;

export async function appendToFile(path: string, bytes: Uint8Array): Promise<void> {
  // The bytes are copied, so the caller may fill the same array again, as the download does with
  // its portion.
  files.set(checkPath(path), Buffer.concat([files.get(path) ?? new Uint8Array(), bytes]));
}

export async function moveFile(from: string, to: string): Promise<void> {
  // `demand` runs before the map is changed, so a missing source leaves the target as it was.
  files.set(checkPath(to), demand(from));
  files.delete(from);
}

export const deleteFile = async (path: string): Promise<void> => void files.delete(checkPath(path));

export async function deleteFolder(folder: string): Promise<void> {
  // The slash keeps "a" from matching "ab/x".
  for (const path of files.keys()) if (path.startsWith(`${folder}/`)) files.delete(path);
}

/** Reads "data:" addresses only; `fileAddress` here gives no others. */
export const readBlob = async (address: string): Promise<Blob> => (await fetch(address)).blob();

export async function keepFile(address: string, path: string): Promise<void> {
  files.set(checkPath(path), new Uint8Array(await (await readBlob(address)).arrayBuffer()));
}

export const fileAddress = async (path: string): Promise<string> => `data:;base64,${Buffer.from(demand(path)).toString('base64')}`;
