import type { Database } from 'node-sqlite3-wasm';
import type { Clock } from '../clock';
import { Collection, type SortOrder } from './collection';
import { DocumentError } from './errors';
import { type FieldPath, fieldAt, parseFieldPath } from './fieldPaths';
import { toFields, toPlain } from './plain';
import { justAfter, timeOf } from './time';
import type { DocumentChange, DocumentStore, PlainRecord, StoredDocument, WireFields, WireValue } from './types';
import { equalValues } from './values';
import { applyWrite, type DocumentWrite, type WriteOutcome } from './writes';

interface Commit {
  time: string;
  outcomes: WriteOutcome[];
}

/** The store, with the functions that only the document protocol needs. */
export interface Documents extends DocumentStore {
  /** Carries out all writes in their order, or none of them. `check` may refuse the changes by throwing. */
  commit(writes: DocumentWrite[], check?: (changes: DocumentChange[]) => void): Commit;
  /** Documents of one collection such as "countries" or "e_form_users/u1/profiles". */
  collection(path: string): Iterable<StoredDocument>;
  inOrder(path: string, order: SortOrder): readonly StoredDocument[];
  /** Paths of all collections that hold documents. */
  collectionPaths(): Iterable<string>;
  /** The time of the last commit. Every commit has a later time than all commits before, also after a restart. */
  lastCommit(): string;
  /** The paths of documents that were deleted after a time; undefined when the server started only after that time. */
  deletedSince(time: string): string[] | undefined;
  close(): void;
}

const splitPath = (path: string): [collection: string, id: string] => {
  const slash = path.lastIndexOf('/');
  return [path.slice(0, slash), path.slice(slash + 1)];
};

function checkPath(path: string): void {
  const parts = path.split('/');
  if (parts.length % 2 || parts.some((part) => part === '' || part === '.' || part === '..' || /^__.*__$/.test(part))) {
    throw new DocumentError('INVALID_ARGUMENT', `"${path}" names no document.`);
  }
}

/** The paths of all values in a record, which are the fields that a merge sets. An empty map counts as a value. */
function leafPaths(fields: WireFields, parent: FieldPath = []): FieldPath[] {
  return Object.entries(fields).flatMap(([name, value]) => {
    const inner = 'mapValue' in value ? value.mapValue.fields : undefined;
    const path = [...parent, name];
    return inner && Object.keys(inner).length ? leafPaths(inner, path) : [path];
  });
}

/**
 * Keeps all documents in memory for quick queries, and writes each commit to the
 * database as one transaction before anyone hears of the commit.
 */
export function openDocuments(database: Database, clock: Clock, earliest = timeOf(new Date())): Documents {
  database.exec(`
    CREATE TABLE IF NOT EXISTS documents (path TEXT PRIMARY KEY, fields TEXT NOT NULL, create_time TEXT NOT NULL, update_time TEXT NOT NULL);
    CREATE TABLE IF NOT EXISTS last_commit (id INTEGER PRIMARY KEY CHECK (id = 1), time TEXT NOT NULL);
  `);
  const collections = new Map<string, Collection>();
  const listeners = new Set<(changes: DocumentChange[]) => void>();
  const deleted = new Map<string, string>();
  let lastCommit = (database.get('SELECT time FROM last_commit') as { time: string } | null)?.time ?? earliest;
  const start = lastCommit;

  const read = (path: string): StoredDocument | undefined => {
    const [collection, id] = splitPath(path);
    return collections.get(collection)?.get(id);
  };

  function remember({ path, before, after }: DocumentChange): void {
    const [name, id] = splitPath(path);
    const collection = collections.get(name) ?? new Collection();
    collection.set(id, after);
    if (collection.size) collections.set(name, collection);
    else collections.delete(name);
    if (after) deleted.delete(path);
    else if (before) deleted.set(path, lastCommit);
  }

  for (const row of database.all('SELECT * FROM documents') as Record<string, string>[]) {
    const after = {
      path: row.path!,
      fields: JSON.parse(row.fields!) as WireFields,
      createTime: row.create_time!,
      updateTime: row.update_time!,
    };
    remember({ path: after.path, before: undefined, after });
  }

  const put = database.prepare('INSERT OR REPLACE INTO documents VALUES (?, ?, ?, ?)');
  const remove = database.prepare('DELETE FROM documents WHERE path = ?');
  const stamp = database.prepare('INSERT OR REPLACE INTO last_commit VALUES (1, ?)');

  function persist(changes: DocumentChange[], time: string): void {
    database.exec('BEGIN IMMEDIATE');
    try {
      for (const { path, after } of changes) {
        if (after) put.run([path, JSON.stringify(after.fields), after.createTime, after.updateTime]);
        else remove.run([path]);
      }
      stamp.run([time]);
      database.exec('COMMIT');
    } catch (error) {
      if (database.inTransaction) database.exec('ROLLBACK');
      throw error;
    }
  }

  /** Commits of which the listeners haven't heard yet. Even when a listener makes a commit itself, all listeners hear of all commits in order. */
  const news: DocumentChange[][] = [];
  let telling = false;

  function tell(changes: DocumentChange[]): void {
    news.push(changes);
    if (telling) return;
    telling = true;
    for (let next = news.shift(); next; next = news.shift()) {
      for (const listener of listeners) {
        try {
          listener(next);
        } catch (error) {
          // The commit is stored already, so a failing listener must not stop the others.
          console.error(error);
        }
      }
    }
    telling = false;
  }

  function commit(writes: DocumentWrite[], check?: (changes: DocumentChange[]) => void): Commit {
    const present = timeOf(new Date());
    const next = justAfter(lastCommit);
    const time = present > next ? present : next;
    const now = timeOf(clock.now());
    const staged = new Map<string, DocumentChange>();
    const outcomes = writes.map((write) => {
      checkPath(write.path);
      const change = staged.get(write.path) ?? { path: write.path, before: read(write.path), after: read(write.path) };
      const outcome = applyWrite(write, change.after, now);
      if (write.change !== 'check') {
        const createTime = change.after?.createTime ?? time;
        const after = outcome.fields && { path: write.path, fields: outcome.fields, createTime, updateTime: time };
        staged.set(write.path, { ...change, after });
      }
      return outcome;
    });
    const changes = [...staged.values()];
    check?.(changes);
    if (changes.length) {
      persist(changes, time);
      lastCommit = time;
      changes.forEach(remember);
      tell(changes);
    }
    return { time, outcomes };
  }

  const mergeWrite = ({ path, record }: { path: string; record: PlainRecord }): DocumentWrite => {
    const change = toFields(record);
    return { path, change, mask: leafPaths(change) };
  };

  return {
    read,
    commit,
    get: (path) => {
      const document = read(path);
      return document && toPlain(document.fields);
    },
    find: (collection, equal = {}) => {
      if (Object.values(equal).includes(undefined)) return [];
      const wanted = Object.entries(toFields(equal)).map(([name, value]): [FieldPath, WireValue] => [parseFieldPath(name), value]);
      const matches = ({ fields }: StoredDocument) =>
        wanted.every(([path, value]) => {
          const present = fieldAt(fields, path);
          return present !== undefined && equalValues(present, value);
        });
      return [...(collections.get(collection)?.all() ?? [])].filter(matches).map(({ fields }) => toPlain(fields));
    },
    merge: (path, record) => void commit([mergeWrite({ path, record })]),
    mergeAll: (records) => void commit(records.map(mergeWrite)),
    replace: (path, record) => void commit([{ path, change: toFields(record) }]),
    delete: (path) => void commit([{ path, change: 'delete' }]),
    watch: (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    collection: (path) => collections.get(path)?.all() ?? [],
    inOrder: (path, order) => collections.get(path)?.inOrder(order) ?? [],
    collectionPaths: () => collections.keys(),
    lastCommit: () => lastCommit,
    close: () => [put, remove, stamp].forEach((statement) => statement.finalize()),
    deletedSince: (time) => (time < start ? undefined : [...deleted].filter(([, at]) => at > time).map(([path]) => path)),
  };
}
