import { shareFiles, shareText } from '@/platform/share';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '../popups/alerts';

/** A path without a scheme is a file on the device. */
const addressOf = (path: string) => (/^[a-z][a-z\d+.-]*:/i.test(path) ? path : `file://${path}`);

export async function tell(sharing: Promise<void>): Promise<void> {
  try {
    await sharing;
  } catch {
    showAlert(strings('Somethingwentwrongpleasetryagain'));
  }
}

/** Offers a file to other apps. Never rejects: a message tells the person when it has failed. */
export const shareToFiles = (path: string, title: string, message?: string, type = 'application/pdf'): Promise<void> =>
  tell(shareFiles({ addresses: [addressOf(path)], title, message, type }));

export const shareToMessage = (title: string, message: string): Promise<void> => tell(shareText({ title, message }));
