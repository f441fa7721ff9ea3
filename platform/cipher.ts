import { cbc } from '@noble/ciphers/aes.js';
import { concatBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { md5 } from '@noble/hashes/legacy.js';
import { randomBytes } from './randomBytes';

/**
 * AES-256-CBC in the salted form of `openssl enc -md md5 -a -A`, because the programs that read
 * these texts expect that form. Of the derived bytes, the first 32 are the key and the next 16 the vector.
 */
export function encryptWithPassphrase(text: string, passphrase: string): string {
  const salt = randomBytes(8);
  const secret = concatBytes(utf8ToBytes(passphrase), salt);
  const first = md5(secret);
  const second = md5(concatBytes(first, secret));
  const vector = md5(concatBytes(second, secret));
  const encrypted = cbc(concatBytes(first, second), vector).encrypt(utf8ToBytes(text));
  return btoa(String.fromCharCode(...utf8ToBytes('Salted__'), ...salt, ...encrypted));
}
