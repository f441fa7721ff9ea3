/** Stands for a character that can't be told. */
export const UNCLEAR = '?';

/** So many more readings than any other make a character certain. */
const LEAD = 2;
/** Another document lies before the camera when more than this part of the certain characters is different. */
const OTHER_DOCUMENT = 0.3;

/** What all readings of a zone say together about each of its characters. */
export class Evidence {
  private cells: Map<string, number>[][] = [];
  /** How many readings of the present document there were. */
  count = 0;

  /** Takes one more reading, and gives the rows as far as they are certain. */
  add(rows: string[]): string[] {
    if (this.isOther(rows)) {
      this.cells = rows.map((row) => Array.from(row, () => new Map<string, number>()));
      this.count = 0;
    }
    this.count += 1;
    rows.forEach((row, index) => {
      for (const [place, character] of row.split('').entries()) {
        const counts = this.cells[index][place];
        if (character !== UNCLEAR) counts.set(character, (counts.get(character) ?? 0) + 1);
      }
    });
    return this.certain();
  }

  private certain(): string[] {
    return this.cells.map((row) =>
      row
        .map((counts) => {
          const [[character, most] = [UNCLEAR, 0], [, next] = ['', 0]] = [...counts].toSorted(([, one], [, other]) => other - one);
          return most - next >= LEAD ? character : UNCLEAR;
        })
        .join(''),
    );
  }

  private isOther(rows: string[]): boolean {
    if (rows.length !== this.cells.length) return true;
    let [known, different] = [0, 0];
    this.certain().forEach((row, index) => {
      for (const [place, character] of row.split('').entries()) {
        const read = rows[index][place];
        if (character === UNCLEAR || read === UNCLEAR) continue;
        known += 1;
        if (character !== read) different += 1;
      }
    });
    return different > known * OTHER_DOCUMENT;
  }
}
