/*
 * Checks the writers of amounts, sizes, durations and phone numbers, the validators of typed texts
 * and the password maker. The first table often joins several results into one text, so an empty
 * result adds nothing to it.
 */
import { expect, it } from 'vitest';
import { generatePassword } from './generatePassword';
import { bytesToSize, fileSize, fmtMSS, formatMoney, nFormatter } from './numbers';
import {
  detectMimeType,
  formatHTMLToJson,
  formatPhoneNumber,
  removeDotFromFilePath,
  reportDate,
  toCapitalize,
  toPhoneNumber,
  validateDecimalNumber,
  validatePhone,
  validFile,
} from './texts';

it('writes amounts, sizes, phone numbers and plain texts', () => {
  // `nFormatter` is wrapped because `map` would otherwise pass the index as its number of digits.
  // The size writers differ: `fileSize` changes unit above 900, so 901 / 1024 gives 0.88 KB.
  const cases = [
    [formatMoney(-1_234_567.891), '-1,234,567.89'],
    [formatMoney('x', 0) + formatMoney(1, Number.NaN), '01.00'],
    [formatMoney(1234.5, 1, ',', '.'), '1.234,5'],
    [[999, 1000, 1550, 2_000_000, 0].map((amount) => nFormatter(amount)).join(), '999,1k,1.6k,2M,0'],
    [[900, 1536, 1024 ** 3, 0].map(bytesToSize).join(), '900 Bytes,1.5 KB,1.0 GB,n/a'],
    [[900, 901, 1536].map(fileSize).join(), '900 Bytes,0.88 KB,1.5 KB'],
    [formatPhoneNumber('+855 12 345 678'), '+855(12) 345-678'],
    [formatPhoneNumber('0123456789') + formatPhoneNumber('12'), '(012) 345-6789'],
    [toPhoneNumber('+855 12 345 678', '0'), '012345678'],
    [detectMimeType('/9j/4AAQ'), 'image/jpeg'],
    [detectMimeType('AAAA'), null],
    [formatHTMLToJson('<h2>Fees</h2><p>30&nbsp;USD</p>'), '\nFees\n30 USD'],
    [reportDate({ day: { name: '05' }, month: {}, year: { name: '2024' } }) + reportDate(null), '05-2024&nbsp'],
    [toCapitalize(' ab '), 'AB'],
    [[5, 59, 75.5, 600, Number.NaN].map(fmtMSS).join(), '0:05,0:59,1:15,10:00,0:00'],
    [['../a.b/my.new.photo.jpg', '../photo.jpg', 'photo'].map(removeDotFromFilePath).join(), '../a.b/mynewphoto.jpg,../photo.jpg,photo'],
  ];
  for (const [result, expected] of cases) expect(result).toBe(expected);
});

it('knows amounts, phone numbers and local files', () => {
  // A lone comma and the empty text pass as well, so true doesn't mean that the text can be read
  // as a number.
  expect(['1.5', ',', '12', ''].map(validateDecimalNumber)).toEqual(Array(4).fill(true));
  expect(['1.5,2', '-1', 'a', undefined].map(validateDecimalNumber)).toEqual(Array(4).fill(false));
  expect(['+ (012) 34-56', '012345678', '01234567890', null].map(validatePhone)).toEqual([false, true, false, false]);
  expect(['FILE:///a.jpg', 'https://a.b', null].map(validFile)).toEqual([true, false, false]);
});

it('draws passwords', () => {
  const passwords = Array.from({ length: 50 }, generatePassword);
  // With 62 characters in 8 places, a repeat among 50 passwords is practically impossible by
  // chance.
  expect(new Set(passwords).size).toBe(50);
  // The length matters too: bytes from 248 on are dropped, and at least 8 of the 64 must remain.
  expect(passwords.every((password) => /^[a-zA-Z\d]{8}$/.test(password))).toBe(true);
});
