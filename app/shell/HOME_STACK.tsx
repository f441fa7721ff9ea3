/*
 * Turns the ROUTES table into a native stack for one edition. A route without editions belongs to
 * each edition, one with an empty list to none. No initial route is named, so the first route left
 * after filtering is the start, and the order of the table matters.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { Edition } from '@/shared/domain/edition';
import type { RouteParameters } from '@/shared/routes';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { keysOf } from '@/shared/utilities/fields';
import { ROUTES } from '../routes';
import { useCounterLanguage } from './useCounterLanguage';

const Stack = createNativeStackNavigator<RouteParameters>();

/** The stack of screens of one edition, with all routes of the table that the edition has. */
export function HOME_STACK({ edition }: { edition: Edition }) {
  const device = useOrientation();
  useCounterLanguage();
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      {keysOf(ROUTES)
        .filter((name) => ROUTES[name].editions?.includes(edition) ?? true)
        .map((name) => {
          const { screen, options } = ROUTES[name];
          // Options given as a function are worked out again at each render, so they follow
          // changes of the device.
          return <Stack.Screen key={name} name={name} component={screen} options={typeof options === 'function' ? options(device) : options} />;
        })}
    </Stack.Navigator>
  );
}
