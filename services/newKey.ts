import { randomBytes } from '@/platform/randomBytes';

/** Makes a unique key, without asking a server. */
export const newKey = (): string => Array.from(randomBytes(10), (byte) => byte.toString(16).padStart(2, '0')).join('');
