import type { RouteName } from '@/shared/routes';

/** The state of a stack that holds this one screen, with nothing to go back to. */
export const switchRoute = (name: RouteName) => ({ index: 0, routes: [{ name }] });
