/**
 * Times are stored as texts of one form, "2026-05-01T08:30:00.123456Z". Sorted as texts,
 * they are in the order of time, and they hold the microseconds that the protocol promises.
 */
export const timeOf = (date: Date): string => `${date.toISOString().slice(0, -1)}000Z`;

/** The time one microsecond later. */
export function justAfter(time: string): string {
  const next = Number(time.slice(23, 26)) + 1;
  if (next === 1000) return timeOf(new Date(Date.parse(`${time.slice(0, 23)}Z`) + 1));
  return `${time.slice(0, 23)}${String(next).padStart(3, '0')}Z`;
}

/** Brings any spelling of a time into the stored form; undefined when the text is no time. */
export function readTime(text: string): string | undefined {
  const utc = /^(\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d)(?:\.(\d{1,9}))?Z$/.exec(text);
  if (utc) return Number.isNaN(Date.parse(text)) ? undefined : `${utc[1]}.${(utc[2] ?? '').padEnd(6, '0').slice(0, 6)}Z`;
  const date = new Date(text);
  return Number.isNaN(date.getTime()) ? undefined : timeOf(date);
}
