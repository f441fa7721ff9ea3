/** On a phone a build setting names the server; a simulator reaches the developer's machine. */
export const origin = process.env.EXPO_PUBLIC_SERVER_URL ?? 'http://localhost:4000';
