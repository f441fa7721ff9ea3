import { useEffect, useState } from 'react';
import { subscribeAppState } from '@/platform/appState';
import { logFailure } from '@/platform/logFailure';
import { type PhotoPermission, readPhotoPermission, requestPhotoPermission } from '@/platform/photoLibrary';

/** Whether the photos of the device may be read. Asks the person once; nothing until there is an answer. */
export function useGalleryPermission(): PhotoPermission | undefined {
  const [permission, setPermission] = useState<PhotoPermission>();
  useEffect(() => {
    const follow = (answer: Promise<PhotoPermission>) =>
      void answer.then(setPermission, (error: unknown) => {
        logFailure('The photos’ permission could not be read', error);
        setPermission('denied');
      });
    follow(requestPhotoPermission());
    // It may have been given in the system's settings meanwhile.
    return subscribeAppState((status) => status === 'active' && follow(readPhotoPermission()));
  }, []);
  return permission;
}
