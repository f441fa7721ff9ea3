/*
 * Shares several files at once, as PDF unless the caller names another type.
 */
import { shareFiles } from '@/platform/share';
import { tell } from '@/shared/ui/pictures/share';

export const shareMultiImages = (addresses: string[], title: string, message?: string, type = 'application/pdf'): Promise<void> =>
  tell(shareFiles({ addresses, title, message, type }));
