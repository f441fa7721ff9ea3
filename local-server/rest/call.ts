import type { ServerContext } from '../context';
import type { Caller } from '../documents/caller';
import { DocumentError } from '../documents/errors';
import { toFields, toPlain } from '../documents/plain';
import { readQuery, runQuery, type StructuredQuery } from '../documents/query';
import type { PlainRecord } from '../documents/types';
import { revive } from './revive';

/** One request to the REST service, with the documents that its sender may read and write. */
export class Call {
  constructor(
    readonly context: ServerContext,
    readonly caller: Caller,
    /** The rest of the path after the endpoint's name, decoded. */
    readonly tail: string,
    readonly query: URLSearchParams,
    readonly body: PlainRecord,
    /** The server's address, as the sender knows it. */
    readonly origin: string,
  ) {}

  get account(): string {
    if (!this.caller.account) throw new DocumentError('UNAUTHENTICATED', 'Sign in first.');
    return this.caller.account;
  }

  get(path: string): PlainRecord | null {
    const document = this.context.access.read(this.caller, path);
    return document ? toPlain(document.fields) : null;
  }

  /** The documents of a collection whose fields have the given values, sorted by one field. */
  find(collection: string, equal: PlainRecord = {}, orderBy?: string): PlainRecord[] {
    const { documents, access } = this.context;
    const filters = Object.entries(toFields(equal)).map(([fieldPath, value]) => ({ fieldFilter: { field: { fieldPath }, op: 'EQUAL' as const, value } }));
    const slash = collection.lastIndexOf('/');
    const structured: StructuredQuery = {
      from: [{ collectionId: collection.slice(slash + 1) }],
      ...(filters.length > 0 && { where: { compositeFilter: { op: 'AND', filters } } }),
      ...(orderBy && { orderBy: [{ field: { fieldPath: orderBy } }] }),
    };
    const query = readQuery(slash < 0 ? '' : collection.slice(0, slash), structured);
    return runQuery(documents, query, access.answerTo(this.caller, query)).map(({ fields }) => toPlain(fields));
  }

  /** Replaces the given fields of each record, also those that hold maps, and leaves the record's other fields as they are. */
  merge(collection: string, records: [key: string, record: unknown][]): void {
    const writes = records.map(([key, record]) => {
      if (typeof record !== 'object' || record === null || Array.isArray(record)) throw new DocumentError('INVALID_ARGUMENT', `"${key}" holds no record.`);
      if (key === '' || key.includes('/')) throw new DocumentError('INVALID_ARGUMENT', `"${key}" is no key.`);
      const change = toFields({ ...(revive(record) as PlainRecord), key });
      return { path: `${collection}/${key}`, change, mask: Object.keys(change).map((name) => [name]) };
    });
    this.context.documents.commit(writes, (changes) => this.context.access.checkWrite(this.caller, changes));
  }
}

export type Endpoint = (call: Call) => unknown;
