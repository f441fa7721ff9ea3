/*
 * Feeds fixed examples to the functions that take texts, amounts, addresses and colours, and
 * compares what comes back. Most blocks gather several results in one array and compare it with an
 * array of expected values, so the two must keep the same order. The blocks share no variables and
 * can change independently.
 */
import { expect, it } from 'vitest';
import { lightenDarkenColor } from './colours';
import { checkUrl, splitExtension, splitFileName } from './fileNames';
import { convertNum, sum, toNumber } from './numbers';
import { isNationalNumber, toNationalNumber } from './phoneNumbers';
import { type CharacterSet, getYoutubeId, toFieldText, validateEngNumSpace, validateString } from './texts';

it('lets only the characters of a field through', () => {
  const standard = 'Flat 2-B, (No. 5) A&C #1/\\_';
  const symbols = `!@#$%^&*()_+-=[]{};':"\\|,.<>/? aZ9`;
  expect([validateString(standard), validateString(symbols, 'symbol'), validateString(symbols, 'no-symbol'), validateString('012', 'number')]).toEqual(
    Array(4).fill(true),
  );
  // The empty text fails because the default pattern demands at least one character; the patterns
  // of the named sets accept it. `1 2` fails because of its space.
  expect([validateString(''), validateString('a@b'), validateString('1 2', 'number'), validateString('~', 'symbol')]).toEqual(Array(4).fill(false));
  expect([validateEngNumSpace('a 1'), validateEngNumSpace('a 1', true)]).toEqual([false, true]);
  // `\w` covers only ASCII letters, so `é` fails in these sets too. `toFieldText` therefore has to
  // respell a text before checking it.
  for (const set of [null, 'symbol', 'no-symbol', 'number'] as const) expect([validateString('សុខ', set), validateString('é', set)]).toEqual([false, false]);
});

it.each<[CharacterSet | undefined, string, string | null]>([
  // Names are written as in the machine-readable zone of a passport.
  ['name', 'Müller', 'MUELLER'],
  ['name', 'O’Connor', 'OCONNOR'],
  ['name', 'José María', 'JOSE MARIA'],
  ['name', 'Smith-Jones', 'SMITH JONES'],
  ['name', 'Åse Strauß', 'AASE STRAUSS'],
  ['name', 'Đặng Thị Ánh', 'DANG THI ANH'],
  ['name', 'Ramesh a/l Krishnan', 'RAMESH A L KRISHNAN'],
  ['name', 'Tan Ah Kow @ Tan Kok', 'TAN AH KOW TAN KOK'],
  ['name', 'សុខ', null],
  ['document', ' x12 34-5', 'X12345'],
  ['symbol', 'King’s “Hôtel” – Inn', `King's "Hotel" - Inn`],
  ['decimal', '1 500,50', '1500,50'],
  [undefined, 'Rue de l’Été, 5', null],
  [undefined, 'Rue Été, 5', 'Rue Ete, 5'],
])('a field of the set %s takes "%s" as %s', (set, typed, taken) => {
  // Without a set, `Rue Été, 5` passes once respelled, but the apostrophe in `l’Été` makes the
  // whole text null, because the default set accepts none.
  expect(toFieldText(typed, set)).toBe(taken);
});

it('keeps of a phone number what stands beside the calling code', () => {
  const typed = ['+33 6 12 34 56 78', '0033 612345678', '+33 (0)6 12 34 56 78', '612345678', '06 12 34 56 78'];
  expect(typed.map((text) => toNationalNumber(text, '33'))).toEqual([...Array(4).fill('612345678'), '0612345678']);
  expect(['612345678', toNationalNumber('+855 12345678', '33'), 'abc', '000', ''].map(isNationalNumber)).toEqual([true, false, false, false, false]);
});

it('reads amounts', () => {
  expect(['1,5', '1.5', '.', ''].map(convertNum)).toEqual([1.5, 1.5, 0, 0]);
  // A comma before three digits separates thousands. A point does too, if a comma separates the decimals.
  expect(['1,500', '1,500.5', '12,34,567', '1.500,5', '0,125', '1.125'].map(convertNum)).toEqual([1500, 1500.5, 1234567, 1500.5, 0.125, 1.125]);
  expect(['11.5', 'x', null, undefined, '', Infinity].map(toNumber)).toEqual([11.5, 0, 0, 0, 0, 0]);
  expect([
    sum([{ fee: 30 }, {}, { fee: 6 }] as { fee?: number }[], 'fee'),
    sum([{ n: 2 }], ({ n }) => n * 2),
    sum([{}] as { fee?: number }[], 'fee'),
    sum(null, 'x' as never),
  ]).toEqual([36, 4, 0, 0]);
});

it('tells local files from uploaded ones, and names from extensions', () => {
  const addresses = ['https://a.b/c?d', 'HTTP://host/x', 'blob:http://localhost/1', 'see http://a.b', 'file:///a.jpg', ''];
  expect(addresses.map(checkUrl)).toEqual([true, true, false, false, false, false]);
  // The cut is at the last dot, which stays with the extension. Without a dot both parts are
  // empty, so `photo` doesn't come back as a name.
  expect(['a.b.jpg', 'photo', ''].map((name) => [splitFileName(name), splitExtension(name)])).toEqual([
    ['a.b', '.jpg'],
    ['', ''],
    ['', ''],
  ]);
});

it('finds the video in an address', () => {
  // An id after `v=` ends before `&`, one after `/embed/` before `?`. Nothing behind `v=` gives
  // null, because the pattern needs a character.
  const cases: [string | null, string | null][] = [
    ['https://tube.example/watch?v=abc-1&t=5', 'abc-1'],
    ['https://tube.example/embed/abc-1?rel=0', 'abc-1'],
    ['https://tu.be/abc-1', null],
    ['https://tube.example/watch?v=', null],
    [null, null],
  ];
  expect(cases.map(([address]) => getYoutubeId(address))).toEqual(cases.map(([, id]) => id));
});

it('tints colours', () => {
  // With 50, 80 (128) grows by half to c0 (192), and c8 (200) would reach 300 but stops at ff.
  // With -25, 10 (16) shrinks to 12, written 0c to keep two digits. An unreadable part becomes ff.
  expect([lightenDarkenColor('#8000c8', 50), lightenDarkenColor('#800010', -25), lightenDarkenColor('#zz0000', 0)]).toEqual(['#c000ff', '#60000c', '#ff0000']);
});
