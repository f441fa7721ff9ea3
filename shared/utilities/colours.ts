/** Changes red, green and blue of a "#rrggbb" colour by a percentage. */
export function lightenDarkenColor(colour: string, percentage: number): string {
  const parts = [1, 3, 5].map((start) => {
    const part = Math.trunc((Number.parseInt(colour.slice(start, start + 2), 16) * (100 + percentage)) / 100);
    return Number.isNaN(part) ? 255 : Math.min(255, Math.max(0, part));
  });
  return `#${parts.map((part) => part.toString(16).padStart(2, '0')).join('')}`;
}
