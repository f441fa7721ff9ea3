import type { PickedFile } from '@/platform/files.types';
import type { Edition } from '@/shared/domain/edition';

/** What photos are made to fit. */
export const SMALL = { width: 720, quality: 0.5 };
export const LARGE = { width: 1280, quality: 0.5 };

const LARGEST_DOCUMENT = 10 * 1024 * 1024;

/** The documents that may be attached, and how many are too large. In the global edition one of those keeps out what was chosen with it. */
export function checkLimitSizeSelect<Document extends Pick<PickedFile, 'size'>>(
  documents: readonly Document[],
  edition: Edition,
): { taken: Document[]; refused: number } {
  const fitting = documents.filter(({ size }) => size <= LARGEST_DOCUMENT);
  const refused = documents.length - fitting.length;
  return { taken: refused > 0 && edition === 'global' ? [] : fitting, refused };
}
