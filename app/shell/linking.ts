import type { LinkingOptions, NavigationState, PartialState } from '@react-navigation/native';
import type { RouteParameters } from '@/shared/routes';

const focusedRoute = ({ routes, index = routes.length - 1 }: NavigationState | PartialState<NavigationState>) => routes[index]?.name ?? '';

/**
 * Lets the browser's back button work like the system's back key. An address contains only the name of a route, no personal data. The app can't be
 * started with such an address.
 */
export const linking: LinkingOptions<RouteParameters> = {
  prefixes: [],
  getPathFromState: (state) => `/${focusedRoute(state)}`,
  getStateFromPath: () => undefined,
};
