import type { LinkingOptions, NavigationState, PartialState } from '@react-navigation/native';
import type { RouteParameters } from '@/shared/routes';

const focusedRoute = ({ routes, index = routes.length - 1 }: NavigationState | PartialState<NavigationState>) => routes[index]?.name ?? '';

/**
 * Makes the browser's back button act as the system's back key. An address
 * carries a route's name only: nothing personal, and nothing to start from.
 */
export const linking: LinkingOptions<RouteParameters> = {
  prefixes: [],
  getPathFromState: (state) => `/${focusedRoute(state)}`,
  getStateFromPath: () => undefined,
};
