/** In the browser the server is the one that the page comes from, so the same build works on any port. */
export const origin = process.env.EXPO_PUBLIC_SERVER_URL ?? window.location.origin;
