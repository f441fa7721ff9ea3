import { useInitialNotification, useOpenedNotices } from '@/app/modules/notices';
import { isCounterDevice } from '@/services/session/counter';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import { useSnapshotBackground } from '@/storage/sync/useSnapshotBackground';

/** Keeps what lists and forms need on the device in step with the server, and hears of notices, for as long as the tabs are there. */
export function BackgroundSync() {
  const account = useAuthStore(accountKeyOf);
  const isCounter = useAuthStore(isCounterDevice);
  useSnapshotBackground(account || undefined, isCounter);
  useInitialNotification(account && !isCounter ? account : '');
  useOpenedNotices();
  return null;
}
