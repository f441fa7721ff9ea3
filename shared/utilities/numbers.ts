/** The finite number that a value holds; 0 when it holds none. */
export function toNumber(value: unknown): number {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
}

/** Commas part thousands where three digits follow, also as in India; beside them a point parts the decimals. */
const THOUSANDS = /^[1-9]\d{0,2}(,\d{2,3})*,\d{3}(\.\d*)?$/;
/** Elsewhere it is the other way round. A single point is a decimal one, however many digits follow. */
const THOUSANDS_BY_POINT = /^[1-9]\d{0,2}((\.\d{3})+,\d*|(\.\d{3}){2,})$/;

/** A typed amount; null when it is none. */
export function readAmount(text: string): number | null {
  if (THOUSANDS.test(text)) return Number(text.replaceAll(',', ''));
  if (THOUSANDS_BY_POINT.test(text)) return Number(text.replaceAll('.', '').replace(',', '.'));
  return /^(\d+[.,]?\d*|[.,]\d+)$/.test(text) ? Number(text.replace(',', '.')) : null;
}

/** The same; 0 when it is none. */
export const convertNum = (text: string): number => readAmount(text) ?? 0;

/** The total of a field, or of what the function gives for an entry. Entries without it count as nothing. */
export function sum<Entry>(list: readonly Entry[] | null | undefined, field: keyof Entry | ((entry: Entry) => number | null | undefined)): number {
  const valueOf = typeof field === 'function' ? field : (entry: Entry) => entry[field];
  return (list ?? []).reduce((total, entry) => total + toNumber(valueOf(entry)), 0);
}
