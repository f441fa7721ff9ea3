import { deleteFolder } from '@/platform/files';
import { reasonOf } from './reasonOf';

/** The kinds of files that the device keeps for the signed-in person. Each lies in a folder of this name. */
export const FilenameType = {
  PictureDownloadURL: 'pictureDownloadURL',
  SoundDownloadURL: 'soundDownloadURL',
  WaveFormDownloadURL: 'waveFormDownloadURL',
  FileDownloadURL: 'FileDownloadURL',
  jsonFile: 'jsonFile',
  /** Of the conversations with the officers, also what waits to be sent. */
  ChatFiles: 'Lumadel',
} as const;

export type PersonalFolder = (typeof FilenameType)[keyof typeof FilenameType];

/** Where the pickers of phones leave copies of what was chosen. */
const COPIES = ['ImagePicker', 'ImageManipulator', 'DocumentPicker'];

/** They leave with the person. */
export function forgetPersonalFiles(): void {
  for (const folder of [...Object.values(FilenameType), ...COPIES])
    deleteFolder(folder).catch((error: unknown) => console.warn('The files were not deleted:', reasonOf(error)));
}
