import { rmSync } from 'node:fs';
import { appendFile, copyFile, mkdir, readFile, rename, rm, stat } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { checkPath } from './filePath';

const folder = join(tmpdir(), `orvanta-files-${process.pid}`);
process.once('exit', () => rmSync(folder, { recursive: true, force: true }));

async function fileAt(path: string): Promise<string> {
  const place = join(folder, checkPath(path));
  await mkdir(dirname(place), { recursive: true });
  return place;
}

export const fileSize = async (path: string): Promise<number | undefined> => stat(await fileAt(path)).then(({ size }) => size, () => undefined);
export const appendToFile = async (path: string, bytes: Uint8Array): Promise<void> => appendFile(await fileAt(path), bytes);
export const moveFile = async (from: string, to: string): Promise<void> => rename(await fileAt(from), await fileAt(to));
export const deleteFile = async (path: string): Promise<void> => rm(await fileAt(path), { force: true });
export const keepFile = async (address: string, path: string): Promise<void> => copyFile(fileURLToPath(address), await fileAt(path));
export const fileAddress = async (path: string): Promise<string> => pathToFileURL(await fileAt(path)).href;
export const readBlob = async (address: string): Promise<Blob> => new Blob([new Uint8Array(await readFile(fileURLToPath(address)))]);
