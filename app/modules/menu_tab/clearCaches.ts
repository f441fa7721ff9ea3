import { logFailure } from '@/platform/logFailure';
import { readNetwork } from '@/platform/network';
import { reachServer } from '@/services/serverTime';
import { sayFailed } from '@/services/session/ended';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { openRoute, type RouteOpener } from '@/shared/routes';
import { showAlert } from '@/shared/ui/popups/alerts';
import { renewAllData } from '@/storage/sync/account';

/** Asks first, and then replaces all data on the device with the server's data. If the server can't be reached, the data stay and the person is told. */
export function onClearAllData(navigation: RouteOpener): void {
  const clear = async () => {
    // The network may have been lost since the last check.
    const isFilled = (await readNetwork()).isConnected && !useAuthStore.getState().isEnded && (await reachServer());
    if (!isFilled) return sayFailed(strings('clearAllCaches'));
    renewAllData().catch((error: unknown) => logFailure('The tables are not renewed', error));
    // Without an account there is no download to wait for.
    if (accountKeyOf(useAuthStore.getState())) openRoute(navigation, 'SYNC_SCREEN');
  };
  showAlert(strings('clearAllCaches'), strings('clearCachesDescription'), [
    { text: strings('cancel'), style: 'cancel' },
    { text: strings('Yes'), style: 'destructive', onPress: () => void clear() },
  ]);
}
