import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { getEdition } from '@/services/edition/current';
import { keepPresence } from '@/services/presence';
import { fetchVersion } from '@/services/update/appUpdate';
import type { Navigation } from '@/shared/routes';
import { STYLES } from '@/shared/ui/styles';
import { canActiveAuthWelcome } from './routing';

/** The blank first screen, there for the moment that it takes to decide where to begin. */
export function WelcomeContainer() {
  const navigation = useNavigation<Navigation>();
  useEffect(() => {
    if (getEdition() === 'global') {
      keepPresence();
      void fetchVersion();
    }
    canActiveAuthWelcome(navigation);
  }, [navigation]);
  return <View style={STYLES.containerWhite} />;
}
