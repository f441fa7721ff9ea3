import { expect, it } from 'vitest';
import { bytesToSize, fileSize, formatMoney, nFormatter, getFileSize } from './amounts';
import { detectMimeType } from './fileNames';
import { generatePassword } from './generatePassword';
import { formatPhoneNumber, toPhoneNumber } from './phoneNumbers';
import { formatHTMLToJson, reportDate, toCapitalize, validateEngNumSpace } from './texts';

it('writes amounts, sizes, phone numbers and plain texts', () => {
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
    [[validateEngNumSpace('a 1'), validateEngNumSpace('a 1', true)].join(), 'false,true'],
  ];
  for (const [result, expected] of cases) expect(result).toBe(expected);
});

it('draws passwords', () => {
  const passwords = Array.from({ length: 50 }, generatePassword);
  expect(new Set(passwords).size).toBe(50);
  expect(passwords.every((password) => /^[a-zA-Z\d]{8}$/.test(password))).toBe(true);
});

it.each([
  [999, '999 Bytes'],
  [1_000, '1.0 kB'],
  [999_999, '1.0 MB'],
  [1e27, '1000.0 YB'],
  [0, '0 Bytes'],
  [undefined, '0 Bytes'],
])('a file of %s bytes has %s', (bytes, text) => expect(getFileSize(bytes)).toBe(text));
