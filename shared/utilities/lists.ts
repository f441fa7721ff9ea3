import { formatFormDate } from './dates';

/**
 * Functions that merge, sort and change lists of records by a field. The field may be a path into nested
 * records ("position.id"). The given lists are never changed.
 */

export const valueAt = (record: unknown, path: string): unknown =>
  path.split('.').reduce<unknown>((value, name) => (value as Record<string, unknown> | null | undefined)?.[name], record);

/** Joins lists. When several entries have the same value in the field, only the first stays, so put the newest list first. */
export function mergeArrays<Entry>(lists: readonly (readonly Entry[])[], field = 'key'): Entry[] {
  const entries = new Map<unknown, Entry>();
  for (const entry of lists.flat() as Entry[]) {
    const value = valueAt(entry, field);
    if (!entries.has(value)) entries.set(value, entry);
  }
  return [...entries.values()];
}

export type Direction = 'asc' | 'desc';

type Sortable = string | number | boolean | null | undefined;

/** Finds times that are written as texts, as the mainland's services do. */
const TIME = /^\d{4}-\d\d-\d\dT/;

/** Turns all forms of times into milliseconds, so that they can be compared. */
const sortable = (value: unknown) =>
  (typeof value === 'object' || (typeof value === 'string' && TIME.test(value)) ? formatFormDate(value)?.getTime() : value) as Sortable;

/** Compares two values. A missing value is greater than all others. */
function compare(first: Sortable, second: Sortable): number {
  if (first == null || second == null) return Number(first == null) - Number(second == null);
  if (first === second) return 0;
  return first < second ? -1 : 1;
}

export function orderBy<Entry>(list: readonly Entry[], fields: string | readonly string[], directions: readonly Direction[] = []): Entry[] {
  const paths = typeof fields === 'string' ? [fields] : fields;
  return list
    .map((entry) => ({ entry, values: paths.map((path) => sortable(valueAt(entry, path))) }))
    .sort((first, second) => {
      for (const index of paths.keys()) {
        const order = compare(first.values[index], second.values[index]);
        if (order !== 0) return directions[index] === 'desc' ? -order : order;
      }
      return 0;
    })
    .map(({ entry }) => entry);
}

export const orderByAsc = <Entry>(list: readonly Entry[], field: string): Entry[] => orderBy(list, field);

export const orderByDesc = <Entry>(list: readonly Entry[], field: string): Entry[] => orderBy(list, field, ['desc']);

export const arrayChunks = <Entry>(list: readonly Entry[], size: number): Entry[][] =>
  size < 1 ? [] : Array.from({ length: Math.ceil(list.length / size) }, (_, index) => list.slice(index * size, (index + 1) * size));
