/**
 * Times are kept as texts of one form, "2026-05-01T08:30:00.123456Z":
 * they sort as they stand, and hold the microseconds that the protocol promises.
 */
function timeText(microseconds: number): string {
  const time = new Date(Math.floor(microseconds / 1000)).toISOString().slice(0, -1);
  return `${time}${String(microseconds % 1000).padStart(3, '0')}Z`;
}

export const timeOf = (date: Date): string => timeText(date.getTime() * 1000);

const microseconds = (text: string): number => Date.parse(`${text.slice(0, 23)}Z`) * 1000 + Number(text.slice(23, 26));

export const justAfter = (text: string): string => timeText(microseconds(text) + 1);

/** Any spelling of a time as the kept form; undefined when the text is no time. */
export function readTime(text: string): string | undefined {
  const utc = /^(\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d)(?:\.(\d{1,9}))?Z$/.exec(text);
  if (utc) return Number.isNaN(Date.parse(text)) ? undefined : `${utc[1]}.${(utc[2] ?? '').padEnd(6, '0').slice(0, 6)}Z`;
  const date = new Date(text);
  return Number.isNaN(date.getTime()) ? undefined : timeOf(date);
}
