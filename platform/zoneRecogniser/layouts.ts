import { CHARACTERS } from './network';

/**
 * The characters that are allowed at a place of the zone: letters, digits, both, the sex, or the kind of the
 * document. The filler "<" is allowed everywhere except in the kind.
 */
const KINDS: Record<string, string> = {
  a: 'ABCDEFGHIJKLMNOPQRSTUVWXYZ<',
  d: '0123456789<',
  x: CHARACTERS,
  s: 'MF<',
  P: 'P',
  I: 'ACI',
};

const date = 'ddddddd';
const LAYOUTS = [
  [`Paaaa${'a'.repeat(39)}`, `${'x'.repeat(9)}daaa${date}s${date}${'x'.repeat(14)}dd`],
  [`Iaaaa${'x'.repeat(9)}d${'x'.repeat(15)}`, `${date}s${date}aaa${'x'.repeat(11)}d`, 'a'.repeat(30)],
];

/** The last entry of a mask stands for "no character" (`NOTHING`). */
const maskOf = (allowed: string) => [...CHARACTERS.split('').map((character) => allowed.includes(character)), true];
const masks = Object.fromEntries(Object.entries(KINDS).map(([kind, allowed]) => [kind, maskOf(allowed)]));

/** For each place in each row, which characters are allowed there. */
export const layoutOf = (rows: number): boolean[][][] =>
  LAYOUTS.filter((layout) => layout.length === rows).flatMap((layout) => layout.map((row) => row.split('').map((kind) => masks[kind])));
