import { useEffect, useState } from 'react';
import { subscribeAppState } from '@/platform/appState';
import { type PhotoPermission, readPhotoPermission, requestPhotoPermission } from '@/platform/photoLibrary';
import { reasonOf } from '@/services/reasonOf';

/** Whether the photos of the device may be read. Asks the person once; nothing until there is an answer. */
export function useGalleryPermission(): PhotoPermission | undefined {
  const [permission, setPermission] = useState<PhotoPermission>();
  useEffect(() => {
    const follow = (answer: Promise<PhotoPermission>) =>
      void answer.then(setPermission, (error: unknown) => {
        console.warn('[Gallery][Permission]', reasonOf(error));
        setPermission('denied');
      });
    follow(requestPhotoPermission());
    // It may have been given in the system's settings meanwhile.
    return subscribeAppState((status) => status === 'active' && follow(readPhotoPermission()));
  }, []);
  return permission;
}
