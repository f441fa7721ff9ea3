import { useInitialNotification, useOpenedNotices } from '@/app/modules/notices';
import { isCounterDevice } from '@/services/session/counter';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import { useSnapshotBackground } from '@/storage/sync/useSnapshotBackground';

/** While the tabs are open, keeps the device's data for lists and forms in step with the server, and receives notices. */
export function BackgroundSync() {
  const account = useAuthStore(accountKeyOf);
  const isCounter = useAuthStore(isCounterDevice);
  useSnapshotBackground(account || undefined, isCounter);
  useInitialNotification(account && !isCounter ? account : '');
  useOpenedNotices();
  return null;
}
