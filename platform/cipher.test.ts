/*
 * Checks the cipher against a separate decryption with Node's crypto, which takes the salt from
 * the output and derives the key anew.
 */
import { createDecipheriv, createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { encryptWithPassphrase } from './cipher';

/** Decrypts as `openssl enc -d -aes-256-cbc -md md5 -a` does. */
function decrypt(text: string, passphrase: string): string {
  const bytes = Buffer.from(text, 'base64');
  expect(bytes.subarray(0, 8).toString()).toBe('Salted__');
  let derived: Buffer = Buffer.alloc(0);
  // Each MD5 digest has 16 bytes and feeds the next one, so three rounds give the 48 bytes: 32 for
  // the key, 16 for the vector.
  for (let last: Buffer = Buffer.alloc(0); derived.length < 48; derived = Buffer.concat([derived, last])) {
    last = createHash('md5').update(last).update(passphrase).update(bytes.subarray(8, 16)).digest();
  }
  const decipher = createDecipheriv('aes-256-cbc', derived.subarray(0, 32), derived.subarray(32, 48));
  return Buffer.concat([decipher.update(bytes.subarray(16)), decipher.final()]).toString();
}

test('a text comes back with the passphrase, and no two encryptions are alike', () => {
  const text = 'uid_ជំរាបសួរ_MOBILE_IOS';
  const encrypted = encryptWithPassphrase(text, '@phrase');
  expect(decrypt(encrypted, '@phrase')).toBe(text);
  // A new salt changes the key and the vector, so equal input gives different output.
  expect(encryptWithPassphrase(text, '@phrase')).not.toBe(encrypted);
});
