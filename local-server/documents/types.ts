/** A value as the document protocol carries it: its one key names the type. */
export type WireValue =
  | { nullValue: null }
  | { booleanValue: boolean }
  | { integerValue: string }
  | { doubleValue: number | string }
  | { timestampValue: string }
  | { stringValue: string }
  | { bytesValue: string }
  | { referenceValue: string }
  | { geoPointValue: { latitude?: number; longitude?: number } }
  | { arrayValue: { values?: WireValue[] } }
  | { mapValue: { fields?: WireFields } };

export type WireFields = Record<string, WireValue>;

/** `path` is relative to the database's documents, such as "countries/FRA". Never changed in place. */
export interface StoredDocument {
  readonly path: string;
  readonly fields: WireFields;
  readonly createTime: string;
  readonly updateTime: string;
}

export interface DocumentChange {
  path: string;
  before: StoredDocument | undefined;
  after: StoredDocument | undefined;
}

/** A document's fields as plain JavaScript: times are Dates, places are GeoPoints (geoPoint.ts), references are their paths. */
export type PlainRecord = Record<string, unknown>;

/**
 * The one store behind every face of the server. Changes are on the disk when a call returns.
 */
export interface DocumentStore {
  read(path: string): StoredDocument | undefined;
  get(path: string): PlainRecord | undefined;
  /** Documents of one collection whose (dotted) fields equal the given values. */
  find(collection: string, equal?: PlainRecord): PlainRecord[];
  /** Merges by field as a merge write does: nested maps merge, `undefined` is left out. Creates the document when missing. */
  merge(path: string, record: PlainRecord): void;
  /** All or nothing. */
  mergeAll(records: { path: string; record: PlainRecord }[]): void;
  replace(path: string, record: PlainRecord): void;
  delete(path: string): void;
  /** Called after each commit, whoever made it. */
  watch(listener: (changes: DocumentChange[]) => void): () => void;
}
