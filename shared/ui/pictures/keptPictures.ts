import { deleteFile, deleteFolder, fileAddress, keepFile } from '@/platform/files';

/**
 * Passports and faces, as the browser shows them. The server has it keep none of them, since it would
 * still have them when the person has left. So they lie with the app's own files.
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

/** An address that shows the picture behind this one, also without a connection once it was shown. */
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
