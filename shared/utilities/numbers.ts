/** The finite number that a value holds; 0 when it holds none. */
export function toNumber(value: unknown): number {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
}

/** A typed amount, with a decimal point or comma; 0 when it is no number. */
export const convertNum = (text: string): number => toNumber(text.replaceAll(',', '.'));

/** The total of a field, or of what the function gives for an entry. Entries without it count as nothing. */
export function sum<Entry>(list: readonly Entry[] | null | undefined, field: keyof Entry | ((entry: Entry) => number | null | undefined)): number {
  const valueOf = typeof field === 'function' ? field : (entry: Entry) => entry[field];
  return (list ?? []).reduce((total, entry) => total + toNumber(valueOf(entry)), 0);
}

/** The messages that are not read yet. */
export const getTotalInboxNotify = (total: number, read: number): number => toNumber(total) - toNumber(read);

/** A duration as "m:ss", in whole seconds. */
export function fmtMSS(seconds: number): string {
  const whole = Math.floor(toNumber(seconds));
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}

/** Whether the value is a finite number, or a text that is not empty. */
export const isValidNumber = (value: unknown): boolean => (typeof value === 'number' ? Number.isFinite(value) : Boolean(value));
