import { randomBytes } from '@/platform/randomBytes';

const CHARACTERS = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789';

/** Eight letters and digits. Bytes past the last whole round of the characters are dropped, so that each is as likely. */
export const generatePassword = (): string =>
  [...randomBytes(64)]
    .filter((byte) => byte < 4 * CHARACTERS.length)
    .slice(0, 8)
    .map((byte) => CHARACTERS[byte % CHARACTERS.length])
    .join('');
