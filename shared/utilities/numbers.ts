/** Converts a value to a number; 0 when this isn't possible. */
export function toNumber(value: unknown): number {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
}

/** A comma separates thousands when three digits follow the last one, as in "1,500.5" and the Indian "12,34,567". Then a point separates the decimals. */
const THOUSANDS = /^[1-9]\d{0,2}(,\d{2,3})*,\d{3}(\.\d*)?$/;
/** In other countries a point separates thousands and a comma the decimals, as in "1.500,5". A single point without a comma always separates decimals. */
const THOUSANDS_BY_POINT = /^[1-9]\d{0,2}((\.\d{3})+,\d*|(\.\d{3}){2,})$/;

/** Reads a typed amount; null when the text isn't an amount. */
export function readAmount(text: string): number | null {
  if (THOUSANDS.test(text)) return Number(text.replaceAll(',', ''));
  if (THOUSANDS_BY_POINT.test(text)) return Number(text.replaceAll('.', '').replace(',', '.'));
  return /^(\d+[.,]?\d*|[.,]\d+)$/.test(text) ? Number(text.replace(',', '.')) : null;
}

/** Like `readAmount`, but 0 when the text isn't an amount. */
export const convertNum = (text: string): number => readAmount(text) ?? 0;

/** Adds up a field of all entries, or the results of a function for them. A missing value counts as 0. */
export function sum<Entry>(list: readonly Entry[] | null | undefined, field: keyof Entry | ((entry: Entry) => number | null | undefined)): number {
  const valueOf = typeof field === 'function' ? field : (entry: Entry) => entry[field];
  return (list ?? []).reduce((total, entry) => total + toNumber(valueOf(entry)), 0);
}
