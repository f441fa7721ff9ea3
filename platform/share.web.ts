import { announce } from './announce';
import { readBlob } from './files';
import { saveDownload } from './saveDownload';
import type { SharedFiles, SharedText } from './share.types';

export type { SharedFiles, SharedText } from './share.types';

/** False when the browser has no share sheet, or can't share such data. */
async function openSheet(data: ShareData): Promise<boolean> {
  if (!navigator.canShare?.(data)) return false;
  try {
    await navigator.share(data);
    return true;
  } catch (error) {
    // Closing the share sheet without a choice isn't a failure.
    return error instanceof DOMException && error.name === 'AbortError';
  }
}

/** In a browser without a share sheet, the text is copied to the clipboard. */
export async function shareText({ title, message = '' }: SharedText): Promise<void> {
  announce('share', { title, message });
  if (!(await openSheet({ title, text: message }))) await navigator.clipboard.writeText(message || title);
}

/** In a browser without a share sheet, the files are downloaded. */
export async function shareFiles({ addresses, title, message = '', type }: SharedFiles): Promise<void> {
  announce('share', { addresses, title, message, type });
  const files = await Promise.all(
    addresses.map(async (address) => {
      const blob = await readBlob(address);
      return new File([blob], title.includes('.') ? title : `${title}.${type.split('/').at(-1)}`, { type });
    }),
  );
  if (await openSheet({ files, title, text: message })) return;
  for (const file of files) saveDownload(file, file.name);
}
