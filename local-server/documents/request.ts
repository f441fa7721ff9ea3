import type { FoundRecords } from './foundRecords';
import type { DocumentStore, PlainRecord, WireFields } from './types';

/** A request for one document, as the rules see the request. `ids` are the ids in the document's path, of which the last is its own. */
export interface Request {
  account: string;
  collection: string;
  ids: string[];
  /** The document's present fields; undefined when there is no document. */
  before: WireFields | undefined;
  /** The document's fields after the write; the same as `before` when somebody only reads. */
  after: WireFields | undefined;
  documents: DocumentStore;
  /** The records of a header in the same collection, as they will be after the whole write. */
  rowsOf: (headerKey: string | null | undefined) => PlainRecord[];
  found: FoundRecords;
  now: Date;
}

export type Condition = (request: Request) => boolean;
