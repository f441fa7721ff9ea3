import { getRandomBytes } from 'expo-crypto';

/** The bytes come from the system's secure random source. */
export const randomBytes = (count: number): Uint8Array => getRandomBytes(count);
