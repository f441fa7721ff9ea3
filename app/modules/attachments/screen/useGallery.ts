import { useEffect, useState } from 'react';
import { subscribeAppState } from '@/platform/appState';
import { logFailure } from '@/platform/logFailure';
import { readPhotos, subscribePhotoLibrary } from '@/platform/photoLibrary';
import { createPhotoPages, type Photos } from './photoPages';
import { useGalleryPermission } from './useGalleryPermission';

const PAGE_SIZE = 20;

/** The present photos of the device; undefined until the first photos were read. */
export function useGallery() {
  const permission = useGalleryPermission();
  const [{ photos }, show] = useState<Photos>({ hasNextPage: false });
  const [pages] = useState(() => createPhotoPages(readPhotos, PAGE_SIZE, show));

  const orLog = (reading: Promise<void>) =>
    void reading.catch((error: unknown) => {
      logFailure('The photos could not be read', error);
      show((shown) => ({ photos: [], ...shown }));
    });

  useEffect(() => {
    if (!permission) return;
    const reload = () => orLog(pages.reload());
    reload();
    const stops = [subscribeAppState((status) => status === 'active' && reload()), subscribePhotoLibrary(reload)];
    return () => stops.forEach((stop) => stop());
  }, [pages, permission]);

  // Browsers list no photos, and the person may have allowed only some photos, or none.
  const isWhole = permission !== 'limited' && photos?.length !== 0;
  return { photos, isWhole, loadNextPagePictures: () => orLog(pages.more()) };
}
