import { deleteFile, deleteFolder, fileAddress } from '@/platform/files';
import { logFailure } from '@/platform/logFailure';
import { splitExtension } from '@/shared/utilities/fileNames';
import { removeSpace } from '@/shared/utilities/texts';
import type { Session } from './session/current';

/** The kinds of files that the device keeps for the signed-in person. Each lies in a folder of this name. */
export const FilenameType = {
  PictureDownloadURL: 'pictureDownloadURL',
  SoundDownloadURL: 'soundDownloadURL',
  WaveFormDownloadURL: 'waveFormDownloadURL',
  FileDownloadURL: 'FileDownloadURL',
  jsonFile: 'jsonFile',
  /** Of the conversations with the officers, also what waits to be sent. */
  ChatFiles: 'Lumadel',
  /** Chosen in a form that isn't saved yet. */
  FormFiles: 'formFiles',
} as const;

export type PersonalFolder = (typeof FilenameType)[keyof typeof FilenameType];

/** Where a file is kept. The name comes from outside: only letters and digits of it count. */
export const createFilePath = (folder: PersonalFolder, name: string): string =>
  `${folder}/${removeSpace(name).replace(/[^a-z\d]/gi, '-')}${splitExtension(name).replace(/[^a-z\d.]/gi, '')}`;

/** Writes a file that is the person's own, and gives its address: it must not stay behind them. */
export async function writePersonalFile(session: Session, path: string, write: () => Promise<void>): Promise<string> {
  const writing = async () => {
    await write();
    if (session.isOver) await deleteFile(path);
  };
  await session.during(writing());
  return fileAddress(path);
}

/** Where the pickers of phones leave copies of what was chosen. */
const COPIES = ['ImagePicker', 'ImageManipulator', 'DocumentPicker'];

/** They leave with the person. */
export function forgetPersonalFiles(): void {
  for (const folder of [...Object.values(FilenameType), ...COPIES])
    deleteFolder(folder).catch((error: unknown) => logFailure('The files were not deleted', error));
}
