import { File, Paths } from 'expo-file-system';
import Share from 'react-native-share';
import { isAndroid } from './device';
import type { SharedFiles, SharedText } from './share.types';

export type { SharedFiles, SharedText } from './share.types';

// Closing the sheet without a choice is no failure.
const SHEET = { failOnCancel: false, showAppsToView: true };

export async function shareText({ title, message = '' }: SharedText): Promise<void> {
  await Share.open({ ...SHEET, title, message });
}

/** Android hands out files of the cache alone; any other arrives empty. A copy goes with the folder of its file. */
async function handOut(address: string): Promise<string> {
  if (!isAndroid || !address.startsWith('file:') || address.startsWith(Paths.cache.uri)) return address;
  const isOwn = address.startsWith(Paths.document.uri);
  const copy = isOwn ? new File(address.replace(Paths.document.uri, Paths.cache.uri)) : new File(Paths.cache, new File(address).name);
  copy.parentDirectory.create({ intermediates: true, idempotent: true });
  await new File(address).copy(copy, { overwrite: true });
  return copy.uri;
}

export async function shareFiles({ addresses, title, message, type }: SharedFiles): Promise<void> {
  const files = await Promise.all(addresses.map(handOut));
  // Some apps take a list for several files, and refuse it. On iOS an empty text would be something to share as well.
  await Share.open({ ...SHEET, ...(files.length === 1 ? { url: files[0] } : { urls: files }), ...(message && { message }), title, type });
}
