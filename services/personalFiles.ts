import { deleteFile, deleteFolder, fileAddress } from '@/platform/files';
import { logFailure } from '@/platform/logFailure';
import { splitExtension } from '@/shared/utilities/fileNames';
import { removeSpace } from '@/shared/utilities/texts';
import type { Session } from './session/current';

/** The folders for the files that the device keeps for the signed-in person, one for each kind of file. */
export const FilenameType = {
  PictureDownloadURL: 'pictureDownloadURL',
  SoundDownloadURL: 'soundDownloadURL',
  WaveFormDownloadURL: 'waveFormDownloadURL',
  FileDownloadURL: 'FileDownloadURL',
  jsonFile: 'jsonFile',
  /** The files in the chats with the officers, also those that aren't sent yet. */
  ChatFiles: 'Lumadel',
  /** Files that were chosen in a form that isn't saved yet. */
  FormFiles: 'formFiles',
} as const;

export type PersonalFolder = (typeof FilenameType)[keyof typeof FilenameType];

/** The path for a file. Its name may come from a server, so all characters except letters and digits are replaced. */
export const createFilePath = (folder: PersonalFolder, name: string): string =>
  `${folder}/${removeSpace(name).replace(/[^a-z\d]/gi, '-')}${splitExtension(name).replace(/[^a-z\d.]/gi, '')}`;

/** Writes a file that belongs to the signed-in person, and gives its address. If they sign out meanwhile, the file is deleted. */
export async function writePersonalFile(session: Session, path: string, write: () => Promise<void>): Promise<string> {
  const writing = async () => {
    await write();
    if (session.isOver) await deleteFile(path);
  };
  await session.during(writing());
  return fileAddress(path);
}

/** Folders in which phones leave copies of chosen pictures and documents. */
const COPIES = ['ImagePicker', 'ImageManipulator', 'DocumentPicker'];

/** Deletes all files of the person who signs out. */
export function forgetPersonalFiles(): void {
  for (const folder of [...Object.values(FilenameType), ...COPIES])
    deleteFolder(folder).catch((error: unknown) => logFailure('The files were not deleted', error));
}
