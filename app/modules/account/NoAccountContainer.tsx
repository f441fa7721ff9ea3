import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { useEdition } from '@/shared/edition';
import { useAuthStore } from '@/services/session/store';
import type { RouteParameters } from '@/shared/routes';
import { usePageLock } from '@/shared/ui/overlay/usePageBack';
import { useEmptyTables } from './clearCaches';
import { NoAccountScreen } from './NoAccountScreen';
import { canActiveAuth } from '@/app/modules/start';
import { SIGN_IN_WAYS, signInBy, useRunningSignIn } from './signInWays';

/** The route "NO_ACCOUNT": how somebody signs in. */
export function NoAccountContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'NO_ACCOUNT'>>();
  const navigation = useNavigation<NativeStackNavigationProp<RouteParameters, 'NO_ACCOUNT'>>();
  const config = useAuthStore((state) => state.config);
  const running = useRunningSignIn(({ way }) => way);
  // A provider's page is open, or its answer on the way.
  const isLocked = running !== undefined && running !== 'guest';

  useEmptyTables();
  useEffect(() => navigation.setOptions({ gestureEnabled: !isLocked }), [navigation, isLocked]);
  usePageLock(isLocked);

  return (
    <NoAccountScreen
      ways={SIGN_IN_WAYS[useEdition()]}
      running={running}
      isLocked={isLocked}
      config={config}
      onBack={params?.nextScreenName && navigation.goBack}
      onSignIn={(way) => void signInBy(way, () => canActiveAuth(navigation))}
    />
  );
}
