import { shareFiles, shareText } from '@/platform/share';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '../popups/alerts';

/** A bare path names a file of the device. */
const addressOf = (path: string) => (/^[a-z][a-z\d+.-]*:/i.test(path) ? path : `file://${path}`);

export async function tell(sharing: Promise<void>): Promise<void> {
  try {
    await sharing;
  } catch {
    showAlert(strings('Somethingwentwrongpleasetryagain'));
  }
}

/** Offers a file to other apps. Never fails: the person is told. */
export const shareToFiles = (path: string, title: string, message?: string, type = 'application/pdf'): Promise<void> =>
  tell(shareFiles({ addresses: [addressOf(path)], title, message, type }));

export const shareToMessage = (title: string, message: string): Promise<void> => tell(shareText({ title, message }));
