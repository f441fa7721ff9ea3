/** Stands for a character that couldn't be recognised. */
export const UNCLEAR = '?';

/** A character is certain when it was read this many times more often than any other character at that place … */
const LEAD = 2;
/** … and in more than this share of all readings, since a place that is mostly unclear is easily misread. */
const MAJORITY = 0.6;
/** A digit is also certain when it was read this many times and never otherwise, however often it was unclear: a wrong digit wouldn't fit its check digit. */
const ALIKE = 10;
/** Only the latest readings count. Otherwise a passport that is held still at last would first have to outweigh all blurred images from before. */
const MEMORY = 40;
/**
 * If a reading differs from more than this share of the certain characters, it is an error or belongs to another document. Another document will be
 * read again, an error won't.
 */
const STRANGE = 0.3;
const SLIPS = 1;

const charactersOf = (rows: string[]) => rows.join('').split('');

/** Counts the readings of a zone, and decides which characters are certain. */
export class Evidence {
  private lengths: number[] = [];
  /** The characters of the present document in each reading, the latest at the end. */
  private readings: string[][] = [];
  private strangers = 0;

  /** The number of readings that count. */
  get count(): number {
    return this.readings.length;
  }

  /** Adds a reading. Returns the rows with their certain characters, or no rows if the reading was an error. */
  add(rows: string[]): string[] {
    if (this.isStrange(rows)) {
      this.strangers += 1;
      if (this.count && this.strangers <= SLIPS) return [];
      this.lengths = rows.map((row) => row.length);
      this.readings = [];
    }
    this.strangers = 0;
    this.readings = [...this.readings, charactersOf(rows)].slice(-MEMORY);
    return this.certain();
  }

  private certain(): string[] {
    const characters = (this.readings[0] ?? []).map((_, place) => {
      const counts = new Map<string, number>();
      for (const { [place]: character } of this.readings) if (character !== UNCLEAR) counts.set(character, (counts.get(character) ?? 0) + 1);
      const [[character, most] = [UNCLEAR, 0], [, next] = ['', 0]] = [...counts].toSorted(([, one], [, other]) => other - one);
      const isCertain = (most - next >= LEAD && most > this.count * MAJORITY) || (most >= ALIKE && next === 0 && /\d/.test(character));
      return isCertain ? character : UNCLEAR;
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
