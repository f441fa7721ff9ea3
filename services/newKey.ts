import { randomBytes } from '@/platform/randomBytes';

/** A key that nothing else has, also without a connection. */
export const newKey = (): string => Array.from(randomBytes(10), (byte) => byte.toString(16).padStart(2, '0')).join('');
