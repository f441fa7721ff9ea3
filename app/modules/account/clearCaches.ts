import { useEffect } from 'react';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { openRoute, type RouteOpener } from '@/shared/routes';
import { showAlert } from '@/shared/ui/alerts';
import { logFailure } from '@/storage/Log';
import { clearAllData } from '@/storage/sync/account';

const emptyTables = () => void clearAllData().catch((error: unknown) => logFailure('The tables were not emptied', error));

/** For the screens of a sign-in: whoever comes begins with tables of their own. */
export const useEmptyTables = () => useEffect(emptyTables, []);

/** Asks, then empties what is on the device and has it filled again. */
export function onClearAllData(navigation: RouteOpener): void {
  const clear = () => {
    emptyTables();
    // Without an account there is nothing to wait for.
    if (accountKeyOf(useAuthStore.getState())) openRoute(navigation, 'SYNC_SCREEN');
  };
  showAlert(strings('clearAllCaches'), strings('clearCachesDescription'), [
    { text: strings('cancel'), style: 'cancel' },
    { text: strings('Yes'), style: 'destructive', onPress: clear },
  ]);
}
