import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { logFailure } from '@/platform/logFailure';
import { fetchUser } from '@/services/session/account';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { usePageLock } from '@/shared/ui/overlay/usePageBack';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import { useRoomStore } from '@/storage/store';
import { useGetReadyPullSync, useSnapshotBackground } from '@/storage/sync/useSnapshotBackground';
import { openTabs } from '@/app/modules/start';
import { SyncScreen } from './SyncScreen';

/** The route "SYNC_SCREEN", between a sign-in and the tabs. It stays until the data for the tabs are on the device. */
export function SyncContainer() {
  const navigation = useNavigation<Navigation>();
  const config = useAuthStore((state) => state.config);
  const isEnded = useAuthStore((state) => state.isEnded);
  const account = useAuthStore(accountKeyOf);
  const officer = useAuthStore(({ user, userCredential }) => (user ? undefined : userCredential?.uid));
  const progress = useSnapshotBackground(account || undefined, Boolean(config?.is_counter));
  const isReady = useGetReadyPullSync();
  const isOffline = useIsOffline();
  const isFull = useRoomStore((state) => state.isFull);
  // On a full or offline device the download might never end: the person can go on, and it continues in the tabs.
  const isBusy = !isReady && !isFull && !isEnded && !isOffline;
  usePageLock(isBusy);
  const waiting = isOffline ? strings('firstSyncWaiting') : strings('firstSyncRunning');

  // A police ID signs in without bringing the officer's record.
  useEffect(() => {
    if (officer) fetchUser(officer).catch((error: unknown) => logFailure('The officer could not be read', error));
  }, [officer]);

  return (
    <SyncScreen
      loading={isBusy}
      progress={progress}
      hint={isFull ? strings('deviceFull') : waiting}
      onNext={() => openTabs(navigation)}
      onTerms={() => openRoute(navigation, 'WEB_DISPLAY', { name: 'Terms and Conditions' })}
    />
  );
}
