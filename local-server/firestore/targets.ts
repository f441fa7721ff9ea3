import type { ServerContext } from '../context';
import type { Caller } from '../documents/caller';
import { relativePath } from '../documents/filters';
import { readQuery, runQuery, type StructuredQuery } from '../documents/query';
import type { StoredDocument } from '../documents/types';

export interface WireTarget {
  targetId: number;
  query?: { parent: string; structuredQuery: StructuredQuery };
  documents?: { documents: string[] };
  /** For a client that reconnects: the time up to which it knows the result, as a token or as plain text. */
  resumeToken?: string;
  readTime?: string;
}

/** What a listener follows: some documents by name, or the result of a query. */
export interface Source {
  covers(path: string): boolean;
  /** All documents that could belong to the result. */
  candidates(): Iterable<StoredDocument>;
  /** The present result, as the caller may see it. Throws when the caller may not ask. */
  result: () => StoredDocument[];
  /** One document of the result, as the caller may see it. Missing where the result also depends on other documents, as with a limit. */
  pick?: (path: string) => StoredDocument | undefined;
}

const collectionOf = (path: string): string => path.slice(0, path.lastIndexOf('/'));

export function sourceOf({ documents, access }: ServerContext, caller: Caller, target: WireTarget): Source {
  if (target.query) {
    const query = readQuery(relativePath(target.query.parent), target.query.structuredQuery);
    const answer = access.answerTo(caller, query);
    const pick = (path: string) => {
      const document = documents.read(path);
      return document && query.matches(document) ? answer(document) : undefined;
    };
    return {
      covers: (path) => query.covers(collectionOf(path)),
      candidates: () => [...documents.collectionPaths()].filter((path) => query.covers(path)).flatMap((path) => [...documents.collection(path)]),
      result: () => runQuery(documents, query, answer),
      pick: Number.isFinite(query.limit) || query.offset ? undefined : pick,
    };
  }
  const paths = new Set((target.documents?.documents ?? []).map(relativePath));
  const present = () => [...paths].map((path) => access.read(caller, path)).filter((document) => document !== undefined);
  return {
    covers: (path) => paths.has(path),
    candidates: present,
    result: present,
  };
}
