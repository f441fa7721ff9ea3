/** The characters that several readings of a row have at each place. */
export function convertTo2DArray(readings: string[]): string[][] {
  return Array.from(readings[0] ?? '', (_, place) => readings.map((reading) => reading.charAt(place)));
}

/** What most readings have; fillers, often taken for letters, win with half of them already. */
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

/** One reading out of several frames. */
export function vote(frames: string[][]): string[] {
  return (frames[0] ?? []).map((_, row) => {
    const readings = frames.map((rows) => rows[row]).filter(Boolean);
    return convertTo2DArray(readings).map(findMostFrequent).join('');
  });
}
