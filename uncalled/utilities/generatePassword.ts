import { randomBytes } from '@/platform/randomBytes';

const CHARACTERS = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789';

/** Makes a password of eight letters and digits. High bytes are dropped, so that all characters are equally likely. */
export const generatePassword = (): string =>
  [...randomBytes(64)]
    .filter((byte) => byte < 4 * CHARACTERS.length)
    .slice(0, 8)
    .map((byte) => CHARACTERS[byte % CHARACTERS.length])
    .join('');
