import { useEffect, useState } from 'react';
import { subscribeAppState } from '@/platform/appState';
import { logFailure } from '@/platform/logFailure';
import { type PhotoPermission, readPhotoPermission, requestPhotoPermission } from '@/platform/photoLibrary';

/** Whether the app may read the photos of the device. Asks the person once; undefined until they have answered. */
export function useGalleryPermission(): PhotoPermission | undefined {
  const [permission, setPermission] = useState<PhotoPermission>();
  useEffect(() => {
    const follow = (answer: Promise<PhotoPermission>) =>
      void answer.then(setPermission, (error: unknown) => {
        logFailure('The photos’ permission could not be read', error);
        setPermission('denied');
      });
    follow(requestPhotoPermission());
    // The person may have changed the permission in the system's settings in the meantime.
    return subscribeAppState((status) => status === 'active' && follow(readPhotoPermission()));
  }, []);
  return permission;
}
