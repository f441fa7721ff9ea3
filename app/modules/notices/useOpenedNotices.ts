import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { subscribeNoticePress } from '@/platform/localNotifications';
import { logFailure } from '@/platform/logFailure';
import type { Navigation } from '@/shared/routes';
import { fetchNotice, openNotice } from './notices';

/** When the person presses a notice of the system, opens the visa application to which the notice belongs. */
export function useOpenedNotices(): void {
  const navigation = useNavigation<Navigation>();
  useEffect(
    () =>
      subscribeNoticePress(({ key }) => {
        if (!key) return;
        fetchNotice(key).then(
          (notice) => notice && openNotice(notice, navigation),
          (error: unknown) => logFailure('The notice could not be read', error),
        );
      }),
    [navigation],
  );
}
