import { deleteFolder } from '@/platform/files';
import { reasonOf } from './reasonOf';

/** Here lie the files that the device keeps for the signed-in person. */
export const PERSONAL_FOLDER = 'FileDownloadURL';

/** They leave with the person. */
export const forgetPersonalFiles = () => void deleteFolder(PERSONAL_FOLDER).catch((error: unknown) => console.warn('The files were not deleted:', reasonOf(error)));
