import { settings } from '@/platform/settings';

/** One of the app's own pictures, or the address of a picture. */
export type ImageSource = number | { uri?: string | null };

/** Addresses from the server that don't contain its host name. */
const FROM_SERVER = /^\/(seed-files\/|v0\/|maps\?)/;

/** Adds the host name to the address of a picture, a film or a page, if it is missing. Local paths and "data:" addresses don't change. */
export const wholeAddress = (address: string) => (FROM_SERVER.test(address) ? settings.origin + address : address);

/** Splits a stored path into its folder and its file name, and adds the thumbnail's size to the file name. */
export function fileNameAddSize(path: string, size?: string | number): [directory: string, file: string] {
  const cut = path.lastIndexOf('/');
  const [, name, extension] = /^(.*?)(\.[^.]+)?$/.exec(path.slice(cut + 1)) ?? [];
  return [path.slice(0, Math.max(cut, 0)), `${name}${size ? `_${size}x${size}` : ''}${extension ?? ''}`];
}

/** The path of the thumbnail of a stored picture; without a size, the path of the picture itself. */
function thumbnailPath(path: string, size?: string | number): string {
  const [directory, file] = fileNameAddSize(path, size);
  return [directory, size && 'thumbs', file].filter(Boolean).join('/');
}

/** Splits a download address of the file store into its parts; undefined for other addresses, which have no thumbnails. */
function readDownloadAddress(address: string): { base: string; path: string; query: string } | undefined {
  const [, base, encoded, query = ''] = /^(https?:.*\/o\/)([^/?]+)(\?.*)?$/i.exec(address) ?? [];
  if (!base || !encoded) return undefined;
  try {
    return { base, path: decodeURIComponent(encoded), query };
  } catch {
    return undefined;
  }
}

/** The address to try first: that of the thumbnail, with the token of the picture. The file store needn't be asked for it. */
export function TransformImageSameTokenNo(source: ImageSource | null | undefined, size?: string | number): ImageSource | null | undefined {
  if (!source || typeof source === 'number' || !source.uri) return source;
  const whole = wholeAddress(source.uri);
  const stored = readDownloadAddress(whole);
  return { uri: stored ? stored.base + encodeURIComponent(thumbnailPath(stored.path, size)) + stored.query : whole };
}

/**
 * Asks the file store for the address of a thumbnail or, if there is no thumbnail, of the
 * picture itself. `address` is a download address or a stored path.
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
