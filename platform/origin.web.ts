/** In the browser everything comes from the page's own origin, so one build serves any port. */
export const origin = process.env.EXPO_PUBLIC_SERVER_URL ?? window.location.origin;
