import { logFailure } from '@/platform/logFailure';
import { readNetwork } from '@/platform/network';
import { reachServer } from '@/services/serverTime';
import { sayFailed } from '@/services/session/ended';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { openRoute, type RouteOpener } from '@/shared/routes';
import { showAlert } from '@/shared/ui/popups/alerts';
import { renewAllData } from '@/storage/sync/account';

/** Asks, then has all that is on the device replaced by what the server has. Where nobody would bring that, it says so and leaves all as it is. */
export function onClearAllData(navigation: RouteOpener): void {
  const clear = async () => {
    // The network may have gone since it was last looked at.
    const isFilled = (await readNetwork()).isConnected && !useAuthStore.getState().isEnded && (await reachServer());
    if (!isFilled) return sayFailed(strings('clearAllCaches'));
    renewAllData().catch((error: unknown) => logFailure('The tables are not renewed', error));
    // Without an account there is nothing to wait for.
    if (accountKeyOf(useAuthStore.getState())) openRoute(navigation, 'SYNC_SCREEN');
  };
  showAlert(strings('clearAllCaches'), strings('clearCachesDescription'), [
    { text: strings('cancel'), style: 'cancel' },
    { text: strings('Yes'), style: 'destructive', onPress: () => void clear() },
  ]);
}
