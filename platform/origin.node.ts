/** Tests set this variable to the address of the server that they have started. */
export const origin = process.env.EXPO_PUBLIC_SERVER_URL ?? 'http://localhost:4000';
