/*
 * Connects the sign-in page with the route, the stored configuration and the sign-in that is
 * running. The running way decides whether the page is locked, and a guest sign-in doesn't lock
 * it.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { useEdition } from '@/shared/edition';
import { useAuthStore } from '@/services/session/store';
import type { RouteParameters } from '@/shared/routes';
import { usePageLock } from '@/shared/ui/overlay/usePageBack';
import { NoAccountScreen } from './NoAccountScreen';
import { askNewcomer, SIGN_IN_WAYS, signInBy, useRunningSignIn } from './signInWays';
import { useEntrance } from './useEntrance';

/** The route "NO_ACCOUNT", where somebody chooses how to sign in. */
export function NoAccountContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'NO_ACCOUNT'>>();
  const navigation = useNavigation<NativeStackNavigationProp<RouteParameters, 'NO_ACCOUNT'>>();
  const config = useAuthStore((state) => state.config);
  const enter = useEntrance();
  // The selector keeps just the way, which is undefined while nothing runs.
  const running = useRunningSignIn(({ way }) => way);
  // The sign-in page of a provider is open, or its answer is on the way.
  const isLocked = running !== undefined && running !== 'guest';

  // The swipe back is an option of the native screen, so it is switched separately from the page
  // lock, and comes back when the lock ends.
  useEffect(() => navigation.setOptions({ gestureEnabled: !isLocked }), [navigation, isLocked]);
  usePageLock(isLocked);

  // Without `nextScreenName` in the parameters, `onBack` is falsy and the page has no back button.
  // A press starts `signInBy` only from the callback given to `askNewcomer`.
  return (
    <NoAccountScreen
      ways={SIGN_IN_WAYS[useEdition()]}
      running={running}
      isLocked={isLocked}
      config={config}
      onBack={params?.nextScreenName && navigation.goBack}
      onSignIn={(way) => askNewcomer(way, () => void signInBy(way, enter))}
    />
  );
}
