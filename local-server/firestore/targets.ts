import type { ServerContext } from '../context';
import type { Caller } from '../documents/caller';
import { relativePath } from '../documents/filters';
import { readQuery, runQuery, type StructuredQuery } from '../documents/query';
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
  /** What the caller gets of these documents. Throws when they may not be its answer. */
  answer(caller: Caller, result: StoredDocument[]): StoredDocument[];
}

const collectionOf = (path: string): string => path.slice(0, path.lastIndexOf('/'));

export function sourceOf({ documents, access }: ServerContext, target: WireTarget): Source {
  if (target.query) {
    const query = readQuery(relativePath(target.query.parent), target.query.structuredQuery);
    return {
      covers: (path) => query.covers(collectionOf(path)),
      candidates: () => [...documents.collectionPaths()].filter((path) => query.covers(path)).flatMap((path) => [...documents.collection(path)]),
      result: () => runQuery(documents, query),
      includes: Number.isFinite(query.limit) || query.offset ? undefined : query.matches,
      answer: (caller, result) => access.answerQuery(caller, query, result),
    };
  }
  const paths = new Set((target.documents?.documents ?? []).map(relativePath));
  const present = () => [...paths].map((path) => documents.read(path)).filter((document) => document !== undefined);
  return {
    covers: (path) => paths.has(path),
    candidates: present,
    result: present,
    includes: () => true,
    answer: (caller, result) => {
      paths.forEach((path) => access.checkRead(caller, path));
      return result;
    },
  };
}
