import { openFile } from '@/platform/fileViewer';
import { logFailure } from '@/platform/logFailure';
import { shareToFiles } from '@/shared/ui/pictures/share';

/** Opens a local file for the person. Where no app can open it, the person can share it instead. */
export async function openFilePath(path: string, name: string, fileType?: string | null): Promise<void> {
  const type = fileType?.includes('/') ? fileType : undefined;
  try {
    await openFile({ address: path, name, type });
  } catch (error) {
    logFailure('No viewer took the file', error);
    await shareToFiles(path, name, undefined, type);
  }
}
