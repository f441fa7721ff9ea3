/*
 * Lists the few photographs that are kept as files, and joins each to its document. The film
 * script writes them to the paths that `readPicture` reads.
 */
import { readFileSync } from 'node:fs';
import type { CONDITIONS } from './conditions';
import { DOCUMENTS } from './documents';
import type { Verdict } from './judge';

/** A few documents whose pictures are kept, so that tests need neither a browser nor fonts. */
const CHOICE: { number: string; condition: keyof typeof CONDITIONS; verdict: Verdict }[] = [
  { number: 'AA5068168', condition: 'tilted -7°', verdict: 'right' },
  { number: 'N7453128', condition: 'from the side', verdict: 'right' },
  { number: 'X1234567', condition: 'in the dark', verdict: 'right' },
  { number: 'BAB000589', condition: 'out of focus', verdict: 'right' },
  { number: 'SPEC12014', condition: 'lamp hides a part', verdict: 'open' },
  { number: 'CC263871', condition: 'very blurred', verdict: 'open' },
];

export const pictureOf = (number: string) => `e2e/passports/pictures/${number}.jpg`;

/**
 * Each number in `CHOICE` must also occur in `DOCUMENTS`. Otherwise `document` is undefined
 * despite its type. If a number occurs twice, the first document counts.
 */
export const KEPT_PICTURES = CHOICE.map((choice) => ({ ...choice, document: DOCUMENTS.find(({ number }) => number === choice.number)! }));

export const readPicture = (number: string): Buffer => readFileSync(pictureOf(number));
