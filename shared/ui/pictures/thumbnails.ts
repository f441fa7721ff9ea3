import { settings } from '@/platform/settings';

/** A picture of the app's own, or one behind an address. */
export type ImageSource = number | { uri?: string | null };

/** Addresses that the server gives without naming itself. */
const FROM_SERVER = /^\/(seed-files\/|v0\/|maps\?)/;

/** The whole address of a picture, a film or a page; local paths and data stay as they are. */
export const wholeAddress = (address: string) => (FROM_SERVER.test(address) ? settings.origin + address : address);

/** Splits a stored path into its folder and its file name with the mark of a size. */
export function fileNameAddSize(path: string, size?: string | number): [directory: string, file: string] {
  const cut = path.lastIndexOf('/');
  const [, name, extension] = /^(.*?)(\.[^.]+)?$/.exec(path.slice(cut + 1)) ?? [];
  return [path.slice(0, Math.max(cut, 0)), `${name}${size ? `_${size}x${size}` : ''}${extension ?? ''}`];
}

/** The path of a stored picture's thumbnail; without a size, of the picture itself. */
function thumbnailPath(path: string, size?: string | number): string {
  const [directory, file] = fileNameAddSize(path, size);
  return [directory, size && 'thumbs', file].filter(Boolean).join('/');
}

/** Reads a download address of the file store. Any other address has no thumbnails. */
function readDownloadAddress(address: string): { base: string; path: string; query: string } | undefined {
  const [, base, encoded, query = ''] = /^(https?:.*\/o\/)([^/?]+)(\?.*)?$/i.exec(address) ?? [];
  if (!base || !encoded) return undefined;
  try {
    return { base, path: decodeURIComponent(encoded), query };
  } catch {
    return undefined;
  }
}

/** The address to show first: the thumbnail, opened by the picture's own token, without asking the store. */
export function TransformImageSameTokenNo(source: ImageSource | null | undefined, size?: string | number): ImageSource | null | undefined {
  if (!source || typeof source === 'number' || !source.uri) return source;
  const whole = wholeAddress(source.uri);
  const stored = readDownloadAddress(whole);
  return { uri: stored ? stored.base + encodeURIComponent(thumbnailPath(stored.path, size)) + stored.query : whole };
}

/**
 * Asks the store for the address of a picture's thumbnail, and of the picture
 * itself when there is no thumbnail. Takes a download address or a stored path.
 */
export async function TransformImage(address: string, size: string | number | undefined, askStore: (path: string) => Promise<string>): Promise<string> {
  if (!address) throw new Error('A picture without an address');
  const stored = readDownloadAddress(wholeAddress(address));
  if (!stored && /^https?:/i.test(address)) return address;
  try {
    return await askStore(thumbnailPath(stored?.path ?? address, size));
  } catch (error) {
    if (stored) return address;
    if (size) return TransformImage(address, undefined, askStore);
    throw error;
  }
}
