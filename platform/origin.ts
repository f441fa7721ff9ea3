/** On a phone a build setting names the server. Without it, a simulator reaches the server on the developer's machine. */
export const origin = process.env.EXPO_PUBLIC_SERVER_URL ?? 'http://localhost:4000';
