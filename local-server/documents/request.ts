import type { FoundRecords } from './found';
import type { DocumentStore, PlainRecord, WireFields } from './types';

/** One document as the rules see it. `ids` are every second part of its path: the document's own id is the last. */
export interface Request {
  account: string;
  collection: string;
  ids: string[];
  /** What the document holds now; undefined when there is none. */
  before: WireFields | undefined;
  /** What it would hold; the same as `before` when somebody only reads. */
  after: WireFields | undefined;
  documents: DocumentStore;
  /** The records of a header in the same collection, as the whole write leaves them. */
  rowsOf: (headerKey: string | null | undefined) => PlainRecord[];
  found: FoundRecords;
  now: Date;
}

export type Condition = (request: Request) => boolean;
