import type { LibraryPhoto, PhotoPage } from '@/platform/photoLibrary.types';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { mergeArrays } from '@/shared/utilities/lists';

export interface Photos {
  /** Undefined until the first page was read. */
  photos?: readonly AttachmentFile[];
  after?: string;
  hasNextPage: boolean;
}

type ReadPhotos = (request: { count: number; after?: string }) => Promise<PhotoPage>;

const convertCameraRollPicturesToImageDtoType = ({ id, address, name, width, height }: LibraryPhoto): AttachmentFile => ({
  id,
  key: id,
  downloadUrl: address,
  name,
  width: width || null,
  height: height || null,
  type: 'photo',
  fileType: 'photo',
  duration: null,
});

const pageOf = ({ photos, endCursor, hasNextPage }: PhotoPage, before: readonly AttachmentFile[] = []): Photos => ({
  photos: mergeArrays([before, photos.map(convertCameraRollPicturesToImageDtoType)]),
  after: endCursor,
  hasNextPage,
});

/** The photos of the device, newest first, page by page. Each page is read after the previous one, so that no photo comes twice. */
export function createPhotoPages(read: ReadPhotos, pageSize: number, show: (photos: Photos) => void) {
  let held: Photos = { hasNextPage: false };
  let last = Promise.resolve();
  const afterTheLast = (step: () => Promise<Photos>) => {
    last = last.catch(() => {}).then(async () => show((held = await step())));
    return last;
  };
  return {
    /** Reads the photos again: as many as are shown, and at least one page. */
    reload: () => afterTheLast(async () => pageOf(await read({ count: Math.max(pageSize, held.photos?.length ?? 0) }))),
    more: () => afterTheLast(async () => (held.hasNextPage ? pageOf(await read({ count: pageSize, after: held.after }), held.photos) : held)),
  };
}
