/**
 * What clocks elsewhere show. Readings are taken in parts and never as a text that is
 * read again: the engine of phones reads no localised date.
 */

type Reading = [year: number, month: number, day: number, hour: number, minute: number, second: number];

const PARTS = ['year', 'month', 'day', 'hour', 'minute', 'second'] as const;

function readingIn(zone: string, date: Date): Reading {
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

/** How far the zone's clock is ahead of universal time at a moment, in milliseconds. */
const offsetIn = (zone: string, time: number) => Date.UTC(...readingIn(zone, new Date(time))) - Math.floor(time / 1000) * 1000;

/** The moment at which this device's clock shows what the zone's clock shows at the given one. */
export const changeDateToTimezone = (date = new Date(), zone?: string): Date => (zone ? new Date(...readingIn(zone, date)) : date);

/** The moment at which the zone's clock shows what this device's clock shows at the given one. */
export function changeTimezone(date = new Date(), zone?: string): Date {
  if (!zone) return date;
  const reading = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), date.getHours(), date.getMinutes(), date.getSeconds());
  // The offset is that of the moment looked for, which a change of the clocks may part from the first guess.
  const guess = reading - offsetIn(zone, reading);
  return new Date(reading - offsetIn(zone, guess));
}

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** The device's time zone; the offset is minutes west of UTC. */
export function getCurrentTimezone() {
  const zone = Intl.DateTimeFormat().resolvedOptions().timeZone;
  const now = new Date();
  const offset = now.getTimezoneOffset();
  const parts = new Intl.DateTimeFormat('en-US', { timeZone: zone, timeZoneName: 'short' }).formatToParts(now);
  const east = Math.abs(offset);
  return {
    name: zone.replaceAll('_', ' ').replaceAll('/', ', '),
    offset,
    offsetString: `${parts.find(({ type }) => type === 'timeZoneName')?.value} ${offset > 0 ? '-' : '+'}${twoDigits(east / 60)}:${twoDigits(east % 60)}`,
    timezoneString: zone,
  };
}
