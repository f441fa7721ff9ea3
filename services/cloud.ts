import { logFailure } from '@/platform/logFailure';
import { findPicturesWith } from '@/shared/ui/pictures/pictureStore';
import { afterFirstParts } from './firstScreen';

/** The cloud's operations and collections. */
export type Cloud = typeof import('./references');

/**
 * Fetches the cloud's script when it is first needed. In a browser without a connection this may fail.
 * Import `references` nowhere else: the large script would then load before the first screen.
 */
export const openCloud = (): Promise<Cloud> => import('./references');

findPicturesWith(async (path) => {
  const { getDownloadURL, ref, storageRef } = await openCloud();
  return getDownloadURL(ref(storageRef(), path));
});

const TRY_AGAIN = 5_000;

/** Starts a listener as soon as the first screen is complete and the cloud's script has loaded. The returned function stops it, also before it has started. */
export function followCloud(start: (cloud: Cloud) => () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isStopped = false;
  let stop = () => {};

  const begin = async () => {
    try {
      await afterFirstParts();
      if (isStopped) return;
      const cloud = await openCloud();
      if (!isStopped) stop = start(cloud);
    } catch (error) {
      logFailure('The cloud could not be reached', error);
      if (!isStopped) timer = setTimeout(() => void begin(), TRY_AGAIN);
    }
  };
  void begin();

  return () => {
    isStopped = true;
    clearTimeout(timer);
    stop();
  };
}
