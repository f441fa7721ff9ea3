import { logFailure } from '@/platform/logFailure';
import { findPicturesWith } from '@/shared/ui/pictures/pictureStore';
import { afterFirstParts } from './firstScreen';

/** The cloud's operations and every place in it. */
export type Cloud = typeof import('./references');

/**
 * Fetches the cloud's script when it is first needed. Without a connection a browser may fail to.
 * This is the only way in: a second one would move the script into what loads before the first screen.
 */
export const openCloud = (): Promise<Cloud> => import('./references');

findPicturesWith(async (path) => {
  const { getDownloadURL, ref, storageRef } = await openCloud();
  return getDownloadURL(ref(storageRef(), path));
});

const TRY_AGAIN = 5_000;

/** Starts a listener as soon as the first screen and the cloud are there. It can be stopped at any time, also before. */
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
