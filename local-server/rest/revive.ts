const isoTime = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(\.\d+)?Z$/;

/** JSON has no type for times. ISO texts, and pairs of seconds and nanoseconds, become times again, so that documents store them as times. */
export function revive(value: unknown): unknown {
  if (typeof value === 'string') return isoTime.test(value) ? new Date(value) : value;
  if (Array.isArray(value)) return value.map(revive);
  if (typeof value !== 'object' || value === null) return value;
  if ('_seconds' in value && '_nanoseconds' in value) return new Date(Number(value._seconds) * 1000 + Number(value._nanoseconds) / 1e6);
  return Object.fromEntries(Object.entries(value).map(([name, child]) => [name, revive(child)]));
}
