import { getRandomBytes } from 'expo-crypto';

/** From the system's secure source. */
export const randomBytes = (count: number): Uint8Array => getRandomBytes(count);
