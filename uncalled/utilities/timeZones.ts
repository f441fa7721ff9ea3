import { readingIn } from '@/shared/utilities/timeZones';

/** How far a zone's clock is ahead of UTC at a certain time, in milliseconds. */
const offsetIn = (zone: string, time: number) => Date.UTC(...readingIn(zone, new Date(time))) - Math.floor(time / 1000) * 1000;

/** The time at which clocks in the zone show what this device's clock shows at the given time. */
export function changeTimezone(date = new Date(), zone?: string): Date {
  if (!zone) return date;
  const reading = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), date.getHours(), date.getMinutes(), date.getSeconds());
  // Use the offset at the result itself: the clocks may be changed between the first guess and the result.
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
