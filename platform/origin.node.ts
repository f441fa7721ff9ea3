/** Tests point this at the server that they started. */
export const origin = process.env.EXPO_PUBLIC_SERVER_URL ?? 'http://localhost:4000';
