/** Stands for a character that can't be told. */
export const UNCLEAR = '?';

/** So many more readings than any other make a character certain. */
const LEAD = 2;
/** And more than this part of all readings must have it: what is mostly unclear is easily misread. */
const MAJORITY = 0.6;
/** A reading that differs in more than this part of the certain characters is a slip, or of another document: that comes again. */
const STRANGE = 0.3;
const SLIPS = 1;

const charactersOf = (rows: string[]) => rows.join('').split('');

/** What all readings of a zone say together about each of its characters. */
export class Evidence {
  private lengths: number[] = [];
  private cells: Map<string, number>[] = [];
  private strangers = 0;
  /** How many readings of the present document there were. */
  count = 0;

  /** Takes one more reading, and gives the rows as far as they are certain; none when it was a slip. */
  add(rows: string[]): string[] {
    if (this.isStrange(rows)) {
      this.strangers += 1;
      if (this.count && this.strangers <= SLIPS) return [];
      this.lengths = rows.map((row) => row.length);
      this.cells = charactersOf(rows).map(() => new Map());
      this.count = 0;
    }
    this.strangers = 0;
    this.count += 1;
    for (const [place, character] of charactersOf(rows).entries()) {
      const counts = this.cells[place];
      if (character !== UNCLEAR) counts.set(character, (counts.get(character) ?? 0) + 1);
    }
    return this.certain();
  }

  private certain(): string[] {
    const characters = this.cells.map((counts) => {
      const [[character, most] = [UNCLEAR, 0], [, next] = ['', 0]] = [...counts].toSorted(([, one], [, other]) => other - one);
      return most - next >= LEAD && most > this.count * MAJORITY ? character : UNCLEAR;
    });
    let end = 0;
    return this.lengths.map((length) => characters.slice(end, (end += length)).join(''));
  }

  private isStrange(rows: string[]): boolean {
    if (rows.length !== this.lengths.length) return true;
    const certain = charactersOf(this.certain());
    const pairs = charactersOf(rows).map((character, place) => [character, certain[place]]);
    const clear = pairs.filter((pair) => !pair.includes(UNCLEAR));
    return clear.filter(([read, known]) => read !== known).length > clear.length * STRANGE;
  }
}
