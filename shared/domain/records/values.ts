/** A record as a store or a server may return it: any field can be missing or null. */
export type Stored<Fields> = { [Field in keyof Fields]?: Fields[Field] | null };

/** Stands where a record is missing. */
export type Nothing = null | undefined;

/** Stands for the server's own time until the server has stored the record. */
export type ServerTimeMarker = { isEqual(other: unknown): boolean } | { _methodName: string };

/** A point in time, in one of the shapes that stores and servers return. Read it with `formatFormDate`. */
export type TimeValue = Date | string | number | { toDate(): Date } | { seconds: number } | { _seconds: number } | ServerTimeMarker;

/** A day as the whole number YYYYMMDD. */
export type DayKey = number;

/** An entry of a server's list of kinds, compared by its key. */
export interface KeyEntry {
  key: number;
  name?: string;
}

export interface KeyAndName {
  key: string;
  name: string;
}
