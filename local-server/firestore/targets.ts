import type { ServerContext } from '../context';
import type { Caller } from '../documents/caller';
import { readQuery, relativePath, runQuery, type Query, type StructuredQuery } from '../documents/query';
import type { Documents } from '../documents/store';
import type { StoredDocument } from '../documents/types';

export interface WireTarget {
  targetId: number;
  query?: { parent: string; structuredQuery: StructuredQuery };
  documents?: { documents: string[] };
  /** What the client had seen before a break. */
  resumeToken?: string;
  readTime?: string;
}

/** What a listener follows: some documents by name, or the result of a query. */
export interface Source {
  covers(path: string): boolean;
  /** Everything that could belong to it. */
  candidates(): Iterable<StoredDocument>;
  /** All documents that belong to it now. */
  result(): StoredDocument[];
  /** Whether a document belongs to it by itself; undefined where others decide as well, as with a limit. */
  includes?(document: StoredDocument): boolean;
  /** Throws when the caller may not see these documents as its answer. */
  check(caller: Caller, result: StoredDocument[]): void;
}

const collectionOf = (path: string): string => path.slice(0, path.lastIndexOf('/'));

export function* coveredDocuments(documents: Documents, query: Query): Iterable<StoredDocument> {
  for (const collection of documents.collectionPaths()) if (query.covers(collection)) yield* documents.collection(collection);
}

/** The collection that a query names; where it asks for all of that name below a place, the one directly there. */
export function queriedCollection(parent: string, structured: StructuredQuery): string {
  const name = structured.from?.[0]?.collectionId ?? '';
  return parent ? `${parent}/${name}` : name;
}

export function sourceOf({ documents, access }: ServerContext, target: WireTarget): Source {
  if (target.query) {
    const parent = relativePath(target.query.parent);
    const query = readQuery(parent, target.query.structuredQuery);
    const collection = queriedCollection(parent, target.query.structuredQuery);
    return {
      covers: (path) => query.covers(collectionOf(path)),
      candidates: () => coveredDocuments(documents, query),
      result: () => runQuery(coveredDocuments(documents, query), query),
      includes: Number.isFinite(query.limit) || query.offset ? undefined : query.matches,
      check: (caller, result) => access.checkQuery(caller, collection, result, query.named),
    };
  }
  const paths = new Set((target.documents?.documents ?? []).map(relativePath));
  const present = () => [...paths].map((path) => documents.read(path)).filter((document) => document !== undefined);
  return {
    covers: (path) => paths.has(path),
    candidates: present,
    result: present,
    includes: () => true,
    check: (caller) => paths.forEach((path) => access.checkRead(caller, path)),
  };
}
