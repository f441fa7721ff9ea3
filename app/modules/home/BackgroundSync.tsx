import { useInitialNotification, useOpenedNotices } from '@/app/modules/notices';
import { isCounterDevice } from '@/services/session/counter';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import { useReferenceLists } from '@/storage/sync/useReferenceLists';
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

/** While the tabs are open, keeps the lists on the device from which people choose, in both editions. */
export function ReferenceLists() {
  useReferenceLists();
  return null;
}
