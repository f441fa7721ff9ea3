import { isCounterDevice } from '@/services/session/counter';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import { useSnapshotBackground } from '@/storage/sync/useSnapshotBackground';

/** Keeps what lists and forms need on the device in step with the server for as long as the tabs are there. */
export function BackgroundSync() {
  const account = useAuthStore(accountKeyOf);
  const isCounter = useAuthStore(isCounterDevice);
  useSnapshotBackground(account || undefined, isCounter);
  return null;
}
