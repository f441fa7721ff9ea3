import { useEffect } from 'react';
import { logFailure } from '@/platform/logFailure';
import { initialNotification } from '@/services/localNotification';

/** Prepares the device for notices as soon as there is somebody to whom they come. */
export function useInitialNotification(account: string): void {
  useEffect(() => {
    if (account) initialNotification().catch((error: unknown) => logFailure('Notices can’t be shown', error));
  }, [account]);
}
