import { type Direction, mergeArrays, orderByAsc, valueAt } from '@/shared/utilities/lists';

/**
 * Puts a record into a list, in place of the first entry with the same value in the field. If there
 * is no such entry, the record is added at the end, or with "desc" at the front.
 */
export function updateObjArray<Entry>(list: readonly Entry[] | null | undefined, record: Entry, field = 'key', direction: Direction = 'asc'): Entry[] {
  const entries = [...(list ?? [])];
  const value = valueAt(record, field);
  const index = value == null ? -1 : entries.findIndex((entry) => valueAt(entry, field) === value);
  if (index >= 0) entries[index] = record;
  else if (direction === 'desc') entries.unshift(record);
  else entries.push(record);
  return entries;
}

interface Keyed {
  key?: unknown;
}

export const removeObjArray = <Entry extends Keyed>(list: readonly Entry[] | null | undefined, key: unknown): Entry[] =>
  (list ?? []).filter((entry) => entry.key !== key);

export const isExistArray = (list: readonly { id?: unknown }[], id: unknown): boolean => list.some((entry) => entry.id === id);

/** Keeps only the first entry for each value of the field. */
export const unionBy = <Entry>(list: readonly Entry[], field: string): Entry[] => mergeArrays([list], field);

/** Like `unionBy`, and sorts the entries by another field. */
export const groupBy = <Entry>(list: readonly Entry[], field: string, order: string): Entry[] => orderByAsc(unionBy(list, field), order);

/** Replaces lists inside the list by their entries, one level deep. */
export const toFlatten = <Entry>(list: readonly (Entry | readonly Entry[])[]): Entry[] => list.flat() as Entry[];

/**
 * Groups the entries by a field. Each group has the value of `field` from its first entry, and its
 * entries as `data`. Groups whose value is a whole number come first, in ascending order.
 */
export function groupByData<Entry extends object>(list: readonly Entry[], field: keyof Entry, groupingField = field) {
  // JavaScript keeps the keys of an object in exactly this order.
  const groups = Object.create(null) as Record<string, Entry[]>;
  for (const entry of list) (groups[String(entry[groupingField])] ??= []).push(entry);
  return Object.values(groups).map((data) => ({ [field]: data[0]?.[field], data }));
}

/** The entries whose value also occurs in the other list. Each value is kept only once. */
export function matchItemBetweenArray<First extends object, Second extends object>(
  list: readonly First[],
  other: readonly Second[],
  field = 'key' as keyof First & string,
  otherField = 'key' as keyof Second,
): First[] {
  const values = new Set<unknown>(other.map((entry) => entry[otherField]));
  return unionBy(
    list.filter((entry) => values.has(entry[field])),
    field,
  );
}

interface WithRole extends Keyed {
  role?: Keyed | null;
}

/** The entries of the earlier list that have another role in the later list. */
export const getModifyFormPrevAndNew = <Entry extends WithRole>(earlier: readonly Entry[] = [], later: readonly Entry[] = []): Entry[] =>
  earlier.filter((entry) => later.some(({ key, role }) => key === entry.key && role?.key !== entry.role?.key));

/** Makes an object in which every name of the list has the value true. */
export function orgArrToObj(names: readonly string[]): Record<string, true> {
  if (!Array.isArray(names)) throw new Error('org must be an array');
  return Object.fromEntries(names.map((name) => [name, true]));
}

/** Whether two values are equal, including everything inside them. */
export function compareData(first: unknown, second: unknown): boolean {
  if (Object.is(first, second)) return true;
  if (typeof first !== 'object' || typeof second !== 'object' || !first || !second) return false;
  if (first instanceof Date || second instanceof Date) return first.valueOf() === second.valueOf();
  const [entries, others] = [Object.entries(first), new Map(Object.entries(second))];
  return (
    Array.isArray(first) === Array.isArray(second) &&
    entries.length === others.size &&
    entries.every(([name, value]) => others.has(name) && compareData(value, others.get(name)))
  );
}

/** Null for the empty text and for undefined. All other values stay, also 0 and false. */
export const toNull = <Value>(value: Value): Exclude<Value, undefined> | null =>
  value === undefined || value === '' ? null : (value as Exclude<Value, undefined>);

export { updateObjArray as updateObjArrayV1 };
