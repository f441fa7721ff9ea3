/** A value in the form of the document protocol. Its only key names the type. */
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

/** `path` is relative to the database's documents, such as "countries/FRA". A change makes a new object. */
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
 * The store that all services of the server share. When a call returns, its changes are on the disk.
 */
export interface DocumentStore {
  read(path: string): StoredDocument | undefined;
  get(path: string): PlainRecord | undefined;
  /** Documents of one collection whose (dotted) fields equal the given values. */
  find(collection: string, equal?: PlainRecord): PlainRecord[];
  /** Merges by field as a merge write does: nested maps merge, `undefined` is left out. Creates the document when missing. */
  merge(path: string, record: PlainRecord): void;
  /** Merges all records or none. */
  mergeAll(records: { path: string; record: PlainRecord }[]): void;
  replace(path: string, record: PlainRecord): void;
  delete(path: string): void;
  /** Calls the listener after each commit of any service. */
  watch(listener: (changes: DocumentChange[]) => void): () => void;
}
