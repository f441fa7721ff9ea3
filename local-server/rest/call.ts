import type { ServerContext } from '../context';
import type { Caller } from '../documents/caller';
import { DocumentError } from '../documents/errors';
import { toFields, toPlain } from '../documents/plain';
import { readQuery, runQuery, type StructuredQuery } from '../documents/query';
import type { PlainRecord } from '../documents/types';
import { revive } from './revive';

/** One request to the REST service, and the documents as its sender may use them. */
export class Call {
  constructor(
    readonly context: ServerContext,
    readonly caller: Caller,
    /** What follows the endpoint's own path, decoded. */
    readonly tail: string,
    readonly query: URLSearchParams,
    readonly body: PlainRecord,
    /** Where the sender reached the server. */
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

  /** Documents of a collection whose fields have the given values, in the order of one field. */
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

  /** Sets the named fields of each record, as a whole, and leaves its other fields as they are. */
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
