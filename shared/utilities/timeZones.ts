/**
 * What clocks elsewhere show. Readings are taken in parts and never as a text that is
 * read again: the engine of phones reads no localised date.
 */

type Reading = [year: number, month: number, day: number, hour: number, minute: number, second: number];

const PARTS = ['year', 'month', 'day', 'hour', 'minute', 'second'] as const;

export function readingIn(zone: string, date: Date): Reading {
  const parts = new Intl.DateTimeFormat('en-US', {
    timeZone: zone,
    hour12: false,
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  }).formatToParts(date);
  const [year, month, day, hour, ...rest] = PARTS.map((name) => Number(parts.find(({ type }) => type === name)?.value));
  // Some platforms call midnight the hour 24.
  return [year, month - 1, day, hour % 24, ...rest] as Reading;
}

/** The moment at which this device's clock shows what the zone's clock shows at the given one. */
export const changeDateToTimezone = (date = new Date(), zone?: string): Date => (zone ? new Date(...readingIn(zone, date)) : date);
