import { useEffect } from 'react';
import { initialNotification } from '@/services/localNotification';
import { reasonOf } from '@/services/reasonOf';

/** Prepares the device for notices as soon as there is somebody to whom they come. */
export function useInitialNotification(account: string): void {
  useEffect(() => {
    if (account) initialNotification().catch((error: unknown) => console.warn('Notices can’t be shown:', reasonOf(error)));
  }, [account]);
}
