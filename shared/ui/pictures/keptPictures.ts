import { deleteFile, deleteFolder, fileAddress, keepFile } from '@/platform/files';

/**
 * The folder for pictures of passports and faces. The server forbids the browser to keep them in its cache,
 * where they would stay after the sign-out. So the app keeps them among its own files, and deletes them then.
 */
const FOLDER = 'pictures';

const reading = new Map<string, Promise<string>>();
let visit = {};

async function read(address: string): Promise<string> {
  const path = `${FOLDER}/${encodeURIComponent(address)}`;
  const known = await fileAddress(path).catch(() => undefined);
  if (known) return known;
  const present = visit;
  await keepFile(address, path);
  if (present === visit) return fileAddress(path);
  await deleteFile(path);
  throw new Error('The person has left');
}

/** Gives the address of the stored copy of a picture. After the first time, this also works without a connection. */
export function keptPicture(address: string): Promise<string> {
  const picture = reading.get(address) ?? read(address);
  reading.set(address, picture);
  picture.catch(() => reading.delete(address));
  return picture;
}

export function forgetKeptPictures(): Promise<void> {
  visit = {};
  reading.clear();
  return deleteFolder(FOLDER);
}
