import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/shared/routes';
import { STYLES } from '@/shared/ui/styles';
import { switchRoute } from './switchRoute';

/** The blank first screen, there for the moment that it takes to decide where to begin. */
export function WelcomeContainer() {
  const navigation = useNavigation<Navigation>();
  useEffect(() => navigation.reset(switchRoute('APP_TAB')), [navigation]);
  return <View style={STYLES.containerWhite} />;
}
