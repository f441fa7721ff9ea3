import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useEdition } from '@/services/edition/current';
import { useUpdateUserStatus } from '@/services/presence';
import { fetchVersion } from '@/services/update/appUpdate';
import type { Navigation } from '@/shared/routes';
import { STYLES } from '@/shared/ui/styles';
import { canActiveAuthWelcome } from './routing';

/** The blank first screen, there for the moment that it takes to decide where to begin. */
export function WelcomeContainer() {
  const navigation = useNavigation<Navigation>();
  const isGlobal = useEdition() === 'global';
  useUpdateUserStatus(isGlobal);
  useEffect(() => {
    if (isGlobal) void fetchVersion();
    canActiveAuthWelcome(navigation);
  }, [navigation, isGlobal]);
  return <View style={STYLES.containerWhite} />;
}
