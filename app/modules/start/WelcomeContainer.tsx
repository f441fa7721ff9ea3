import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useEdition } from '@/shared/edition';
import { useUpdateUserStatus } from '@/services/presence';
import { fetchVersion } from '@/services/update/appUpdate';
import type { Navigation } from '@/shared/routes';
import { EmptySlashScreen } from '@/shared/ui/screen/EmptySlashScreen';
import { canActiveAuthWelcome } from './routing';

/** The first screen, for the short time in which the app decides which screen to open. The start picture stays until then. */
export function WelcomeContainer() {
  const navigation = useNavigation<Navigation>();
  const isGlobal = useEdition() === 'global';
  useUpdateUserStatus(isGlobal);
  useEffect(() => {
    if (isGlobal) void fetchVersion();
    canActiveAuthWelcome(navigation);
  }, [navigation, isGlobal]);
  return <EmptySlashScreen />;
}
