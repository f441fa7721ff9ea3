/**
 * Finds out what clocks in other time zones show. The parts of the date are read one by one, because
 * the JavaScript engine of phones can't read a whole localised date.
 */

type Reading = [year: number, month: number, day: number, hour: number, minute: number, second: number];

const PARTS = ['year', 'month', 'day', 'hour', 'minute', 'second'] as const;

/** One clock for each zone, because making a clock takes much longer than reading it. Cards read it each time they are drawn. */
const clocks = new Map<string, Intl.DateTimeFormat>();

function makeClock(timeZone: string): Intl.DateTimeFormat {
  const clock = new Intl.DateTimeFormat('en-US', {
    timeZone,
    hour12: false,
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  });
  clocks.set(timeZone, clock);
  return clock;
}

export function readingIn(zone: string, date: Date): Reading {
  const parts = (clocks.get(zone) ?? makeClock(zone)).formatToParts(date);
  const [year, month, day, hour, ...rest] = PARTS.map((name) => Number(parts.find(({ type }) => type === name)?.value));
  // On some platforms, the hour at midnight is 24.
  return [year, month - 1, day, hour % 24, ...rest] as Reading;
}

/** The time at which this device's clock shows what clocks in the zone show at the given time. */
export const changeDateToTimezone = (date = new Date(), zone?: string): Date => (zone ? new Date(...readingIn(zone, date)) : date);
