import { useEffect } from 'react';
import { logFailure } from '@/platform/logFailure';
import { initialNotification } from '@/services/localNotification';

/** Prepares the device for notices as soon as somebody has signed in. */
export function useInitialNotification(account: string): void {
  useEffect(() => {
    if (account) initialNotification().catch((error: unknown) => logFailure('Notices can’t be shown', error));
  }, [account]);
}
