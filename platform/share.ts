import { File, Paths } from 'expo-file-system';
import Share from 'react-native-share';
import { isAndroid } from './device';
import type { SharedFiles, SharedText } from './share.types';

export type { SharedFiles, SharedText } from './share.types';

// Closing the share sheet without a choice isn't a failure.
const SHEET = { failOnCancel: false, showAppsToView: true };

export async function shareText({ title, message = '' }: SharedText): Promise<void> {
  await Share.open({ ...SHEET, title, message });
}

/** Android lets other apps read only files in the cache, so any other file is copied there. The copy is deleted together with the file's folder. */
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
  // A single file isn't sent as a list, because some apps refuse lists. An empty message is left out, because iOS would share it too.
  await Share.open({ ...SHEET, ...(files.length === 1 ? { url: files[0] } : { urls: files }), ...(message && { message }), title, type });
}
