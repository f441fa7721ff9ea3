/*
 * Checks the way from recognised text to passport fields, first step by step and then as a whole.
 * Small helpers build texts at chosen positions, and the rows of known documents serve as input
 * and often as the expected result. Finding, repairing, voting and parsing are tested without any
 * state. The last group feeds a ZoneReader image by image, so the order of images matters there,
 * and each sequence needs its own reader.
 */
import { describe, expect, it } from 'vitest';
import { DOCUMENTS, expectedOf, rowsOf } from '@/e2e/passports/documents';
import type { RecognisedBlock, RecognisedLine } from '@/platform/recognisingCamera.types';
import { packingDataScan } from '@/shared/utilities/passportScan';
import { convertTo2DArray, findMostFrequent, vote } from './frameVote';
import { blocksInGuide, getPixelSizeForLayoutSize } from './guideFrame';
import { readZone, validateMrz } from './readZone';
import { fixLine } from './rowRepair';
import { ZoneReader } from './zoneReader';
import { findZone, fixMRZ } from './zoneRows';

const place = (text: string, y = 0, x = 0) => ({ text, frame: { origin: { x, y }, size: { width: 10 * text.length, height: 10 } } });
/**
 * Words lie 20 below each other, like the rows of a block, so a line with a blank can stand for
 * two merged rows.
 */
const line = (text: string, y = 0, x = 0): RecognisedLine => ({
  ...place(text, y, x),
  elements: text.split(' ').map((word, index) => place(word, y + 20 * index, x)),
});
const block = (...texts: string[]): RecognisedBlock => ({ ...place(texts.join('\n')), lines: texts.map((text, index) => line(text, 20 * index)) });

const ANA = DOCUMENTS[0];
const PASSPORT = rowsOf(ANA);
const CARD = rowsOf(DOCUMENTS.find(({ kind }) => kind === 'card')!);
const size = (texts: string[]) => fixLine(texts.map((text) => ({ text })));

describe('rows of a zone', () => {
  // An empty result means that the lines are refused, for their number or for a beginning that
  // doesn't suit it.
  it.each([
    ['a row in two pieces', ['P<PRTSILVA', '<<ANA <<<', '12AB'], ['P<PRTSILVA<<ANA<<<', '12AB']],
    ['rows that were taken for one line', ['P<PRTSILVA 12AB'], ['P<PRTSILVA', '12AB']],
    ['three rows of a card', ['IDESP', '8001', 'SILVA<<ANA'], ['IDESP', '8001', 'SILVA<<ANA']],
    ['three rows that begin like a passport', ['P<PRT', '12AB', 'SILVA'], []],
    ['two rows that do not', ['IDESP', '8001'], []],
    ['four rows', ['IDESP', '8001', 'SILVA', 'ANA'], []],
    ['no rows', [], []],
  ])('%s', (_, lines, rows) => expect(fixMRZ([block(...lines)]).map(({ text }) => text)).toEqual(rows));

  it('begin with the kind of the document, below other text', () => {
    expect(findZone([block('PASSPORT'), block(PASSPORT[0]), block(PASSPORT[1])]).map(({ text }) => text)).toEqual(PASSPORT);
    expect(findZone([block('PASSPORT'), block('SILVA')])).toEqual([]);
  });

  it('lie where the view shows them, within the guide frame', () => {
    const at = (y: number) => ({ ...block('P<'), ...place('P<', y, 100) });
    // The scale is 0.4 and 50 is cut off above, so 500 becomes 150. The guide frame reaches from
    // 155 to 255, with a tolerance of 5 above it: 150 is just outside, 505 gives 152, 760 gives
    // 254, and 770 gives 258.
    expect(getPixelSizeForLayoutSize({ width: 400, height: 300 }, { width: 1000, height: 1000 }, at(500))).toMatchObject({ x: 40, y: 150 });
    const inside = blocksInGuide({ blocks: [100, 500, 505, 760, 770].map(at), size: { width: 1000, height: 1000 } }, { width: 400, height: 300 });
    expect(inside.map(({ frame }) => frame.origin.y)).toEqual([505, 760]);
  });
});

describe('repair', () => {
  it.each([
    ['blanks and marks in place of fillers', 'p<uto SPECIMEN«<TEST€<<<<<<<', 'P<UTOSPECIMEN<<TEST'],
    ['names that were recognised twice', 'P<UTOSPECIMEN<<TEST<<TEST', 'P<UTOSPECIMEN<<TEST'],
    ['a stray letter after the fillers', `P<UTOSPECIMEN<<TEST${'<'.repeat(24)}K`, 'P<UTOSPECIMEN<<TEST'],
    ['a stray digit after the fillers', `P<UTOSPECIMEN<<TEST${'<'.repeat(24)}4`, 'P<UTOSPECIMEN<<TEST'],
    ['names to the very end', 'P<UTOSPECIMENSPECIMENSPECIMENSPECIMENSPEC<<T', 'P<UTOSPECIMENSPECIMENSPECIMENSPECIMENSPEC<<T'],
  ])('%s', (_, text, names) => expect(size([text, PASSPORT[1]])).toEqual([names.padEnd(44, '<'), PASSPORT[1]]));

  it('counts the fillers before the last digits anew', () => {
    // One filler instead of six leaves 39 characters, so five are added; nine make 47, so three
    // are removed.
    for (const fillers of ['<', '<<<<<<<<<']) expect(size([PASSPORT[0], PASSPORT[1].replace('<<<<<<', fillers)])).toEqual(PASSPORT);
    expect(size(CARD.map((row) => row.replace(/<{5,}$/, '')))).toEqual(CARD);
  });
});

it('votes for each character, with a weight on fillers', () => {
  expect(convertTo2DArray(['AB', 'C'])).toEqual([
    ['A', 'C'],
    ['B', ''],
  ]);
  // In 'A<' one filler of two characters is half and wins; in 'AAB<' one of four isn't enough.
  // Among letters a tie goes to the one that reached the count first, so B wins in ABBA.
  const votes = { 'A<': '<', ABBA: 'B', 'AAB<': 'A', 'ABC<<D': 'A', A: 'A' };
  for (const [characters, winner] of Object.entries(votes)) expect(findMostFrequent(characters.split(''))).toBe(winner);
  expect(
    vote([
      ['AB', 'C'],
      ['AX', 'C'],
      ['AB', 'D'],
    ]),
  ).toEqual(['AB', 'C']);
});

describe('reading', () => {
  it.each(DOCUMENTS)('gives what the document of $surname says', (document) => {
    expect(packingDataScan(readZone(rowsOf(document)))).toMatchObject(expectedOf(document));
  });

  it.each(['passport', 'card'] as const)('takes names without a separate surname for one name, however long they are in a %s', (kind) => {
    const given = 'MUHAMMAD AIMAN HAFIZUDDIN BIN ABDUL RAHMAN';
    const room = kind === 'passport' ? 39 : 30;
    for (const fillers of [0, 1, 2, 3]) {
      // The 42 characters are cut to leave the wanted number of fillers. Trimming can add one
      // more: cut to 36, the text ends with the blank after ABDUL and keeps 35.
      const surname = given.slice(0, room - fillers).trim();
      expect(packingDataScan(readZone(rowsOf({ ...ANA, kind, surname, givenNames: '' })))).toMatchObject({ surname: '', givenNames: surname });
    }
  });

  it('never takes a wrong check digit for right', () => {
    const [names, numbers] = PASSPORT;
    // The nationality and the sex have no check digit.
    for (const at of Array.from(numbers, (_, index) => index).filter((index) => (index < 10 || index > 12) && index !== 20)) {
      const wrong = numbers.slice(0, at) + (numbers[at] === '7' ? '8' : '7') + numbers.slice(at + 1);
      expect(readZone([names, wrong]), wrong).toBeNull();
    }
  });

  it('takes the letter O in a number for a zero, unless the check digit stands for the letter', () => {
    const [names, numbers] = rowsOf({ ...ANA, number: 'N01234507' });
    // Both zeros are read as O here. The check digit doesn't fit that text, so the reading with
    // zeros is taken. In the next line it fits the letters, which are tried first.
    expect(readZone([names, numbers.replace('N01234507', 'NO12345O7')])?.documentNumber).toBe('N01234507');
    expect(readZone(rowsOf({ ...ANA, number: 'NO1234567' }))?.documentNumber).toBe('NO1234567');
  });

  it('refuses what is no document, and leaves open what the zone does not say', () => {
    const fields = { documentCode: 'PC', documentNumber: 'X1', lastName: 'SPECIMEN', firstName: 'TEST', nationality: 'PRT', sex: 'nonspecified' };
    expect(validateMrz(fields)).toMatchObject({ documentCode: 'P', firstName: 'TEST', lastName: 'SPECIMEN', sex: '' });
    expect(validateMrz({ ...fields, firstName: '' })).toMatchObject({ firstName: 'SPECIMEN', lastName: '' });
    expect(validateMrz({ ...fields, firstName: 'TEST  KK', sex: 'male' })).toMatchObject({ firstName: 'TEST', sex: 'M' });
    for (const missing of ['documentCode', 'documentNumber', 'lastName', 'nationality']) expect(validateMrz({ ...fields, [missing]: null })).toBeNull();
  });
});

describe('several frames', () => {
  const rows = PASSPORT.map((text) => place(text));
  it('make a reading certain, also when some show no zone', () => {
    const reader = new ZoneReader(1);
    // With one image per vote, each image with a zone is a reading. A character needs a lead of
    // two, so the second such image settles it, and the empty one between them doesn't undo the
    // first.
    expect([rows, [], rows].map((frame) => !!reader.add(frame))).toEqual([false, false, true]);
  });

  it('must agree about the names, which have no check digit', () => {
    const reader = new ZoneReader(1);
    const other = [place(PASSPORT[0].replace('SILVA', 'SIIVA')), rows[1]];
    // After five images SILVA leads by three to two, which is too little. The sixth makes it four
    // to two: the lead is two, and 4 is more than 60% of 6, which is 3.6.
    expect([rows, other, rows, other, rows, rows].map((frame) => reader.add(frame)?.lastName)).toEqual([
      undefined,
      undefined,
      undefined,
      undefined,
      undefined,
      'SILVA',
    ]);
  });

  it('survive one with a slip, and turn to the next document', () => {
    const reader = new ZoneReader(1);
    const slipped = PASSPORT.map((text) => place(`${text[0]}X${text.slice(1)}`));
    const next = rowsOf(DOCUMENTS[2]).map((text) => place(text));
    const unclear = [rows[0], place(PASSPORT[1].replace('CC', '??'))];
    // The slipped image differs too much from the certain characters and is left out. So CC has
    // two of three readings at the end, more than the 1.8 needed.
    expect([rows, unclear, slipped, rows].map((frame) => reader.add(frame)?.lastName)).toEqual([undefined, undefined, undefined, 'SILVA']);
    // The first image of the next document still passes for an error, the second starts the count
    // anew, and the third makes it certain.
    expect([next, next, next].map((frame) => reader.add(frame)?.lastName)).toEqual([undefined, undefined, 'DUPONT DE LIGONNES']);
  });

  it('settle a digit that is often unclear but never read otherwise, if it fits its check digit', () => {
    const withDigit = (digit: string) => [rows[0], place(PASSPORT[1].replace('CC2', `CC${digit}`))];
    const readings = (digit: string) => {
      const reader = new ZoneReader(1);
      // The digit is in every second image, so its share never exceeds half. It becomes certain
      // only with its tenth reading, at the twentieth image.
      return Array.from({ length: 60 }, (_, count) => reader.add(withDigit(count % 2 ? digit : '?'))).find(Boolean);
    };
    expect(readings('2')).toMatchObject({ documentNumber: 'CC263871' });
    expect(readings('7')).toBeUndefined();
  });

  it('are forgotten after a while, so that a passport is read soon after it is held still', () => {
    const reader = new ZoneReader(1);
    const blurred = [place(PASSPORT[0].replace('SILVA', 'S??VA')), rows[1]];
    for (let count = 0; count < 200; count += 1) expect(reader.add(blurred)).toBeNull();
    // The latest 40 readings count, so 25 clear ones are needed to exceed 60% of them. If all 200
    // blurred ones counted, it would take more than 300.
    expect(Array.from({ length: 30 }, () => reader.add(rows)).find(Boolean)).toMatchObject({ lastName: 'SILVA' });
  });

  it('leave to the person what stays unclear, but never the number', () => {
    const readings = (from: number, to: number) => {
      const reader = new ZoneReader(1);
      const damaged = [rows[0], place(PASSPORT[1].slice(0, from) + '?'.repeat(to - from) + PASSPORT[1].slice(to))];
      // Thirty images are enough to pass the 20 readings after which incomplete fields are
      // returned too.
      return Array.from({ length: 30 }, () => reader.add(damaged)).find(Boolean);
    };
    expect(readings(22, 24)).toMatchObject({ documentNumber: 'CC263871', birthDate: '900115', expirationDate: null });
    expect(readings(3, 4)).toBeUndefined();
  });
});
