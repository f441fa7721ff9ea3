/**
 * `Date` reads fewer texts on phones than in Node: only ISO forms and the results of `toString` and
 * `toUTCString`. This makes `Date` as strict in tests, so that they find texts that phones can't read,
 * above all localised dates.
 */
const READABLE = [
  /^[+-]?\d{4,6}(-\d\d){0,2}(T\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:?\d\d)?)?$/,
  /^[A-Z][a-z]{2} [A-Z][a-z]{2} \d\d \d{4}( \d\d:\d\d:\d\d( GMT[+-]\d{4}( \(.*\))?)?)?$/,
  /^[A-Z][a-z]{2}, \d\d [A-Z][a-z]{2} \d{4} \d\d:\d\d:\d\d GMT$/,
];

const isReadable = (text: unknown) => typeof text !== 'string' || READABLE.some((form) => form.test(text));

globalThis.Date = new Proxy(Date, {
  construct: (target, given, called: () => unknown) =>
    Reflect.construct(target, given.length === 1 && !isReadable(given[0]) ? [Number.NaN] : given, called) as Date,
  get: (target, name) => (name === 'parse' ? (text: string) => (isReadable(text) ? target.parse(text) : Number.NaN) : (Reflect.get(target, name) as unknown)),
});
