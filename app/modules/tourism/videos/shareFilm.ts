import { validateFilePath } from '@/app/modules/attachments';
import { logFailure } from '@/platform/logFailure';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { shareToFiles } from '@/shared/ui/pictures/share';
import type { Video } from './videoRecords';

const TYPE = 'video/mp4';

/** Downloads a film and offers to share it with other apps. Never rejects: when something fails, the person is told. */
export async function shareFilm({ key, name, video }: Video): Promise<void> {
  try {
    const file = await validateFilePath(video?.downloadUrl ?? '', `${key}.mp4`);
    await shareToFiles(file, name ?? '', name ?? '', video?.fileType || TYPE);
  } catch (error) {
    logFailure('The film was not fetched', error);
    showAlert(strings('Somethingwentwrongpleasetryagain'));
  }
}
