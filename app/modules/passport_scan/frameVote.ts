/** For each place of a row, the characters that several readings have there. */
export function convertTo2DArray(readings: string[]): string[][] {
  return Array.from(readings[0] ?? '', (_, place) => readings.map((reading) => reading.charAt(place)));
}

/** The most frequent character. A filler wins even with half of the readings, since fillers are often mistaken for letters. */
export function findMostFrequent(characters: string[]): string {
  const counts = new Map<string, number>();
  let best = '';
  for (const character of characters) {
    const count = (counts.get(character) ?? 0) + 1;
    counts.set(character, count);
    if (character !== '<' && count > (counts.get(best) ?? 0)) best = character;
  }
  const fillers = counts.get('<');
  return fillers && fillers >= Math.floor(characters.length / 2) ? '<' : best;
}

/** Joins the rows of several camera images into one reading. */
export function vote(frames: string[][]): string[] {
  return (frames[0] ?? []).map((_, row) => {
    const readings = frames.map((rows) => rows[row]).filter(Boolean);
    return convertTo2DArray(readings).map(findMostFrequent).join('');
  });
}
