import type { Database } from 'node-sqlite3-wasm';
import type { Caller } from './caller';
import { DocumentError } from './errors';
import { FoundRecords, namesTraveller } from './found';
import type { Query } from './query';
import { type Rule, rules } from './rules';
import type { Documents } from './store';
import type { DocumentChange, StoredDocument, WireFields } from './types';

const refused = () => new DocumentError('PERMISSION_DENIED', 'Missing or insufficient permissions.');

function ruleOf(collection: string): Rule {
  const pattern = collection
    .split('/')
    .map((part, at) => (at % 2 ? '*' : part))
    .join('/');
  if (!Object.hasOwn(rules, pattern)) throw refused();
  return rules[pattern]!;
}

const collectionOf = (path: string): string => path.slice(0, path.lastIndexOf('/'));
const idsOf = (path: string): string[] => path.split('/').filter((_, at) => at % 2);

/** Each call throws when the caller may not do it. */
export interface Access {
  checkRead(caller: Caller, path: string): void;
  /** Judges what a query returns. */
  checkQuery(caller: Caller, query: Pick<Query, 'collection' | 'named'>, result: StoredDocument[]): void;
  checkWrite(caller: Caller, changes: DocumentChange[]): void;
}

export function createAccess({ documents, database }: { documents: Documents; database: Database }): Access {
  const found = new FoundRecords(database);

  const requestOf = (account: string, path: string, before: WireFields | undefined, after: WireFields | undefined) => ({
    account,
    collection: collectionOf(path),
    ids: idsOf(path),
    before,
    after,
    documents,
    found,
  });
  const mayRead = (rule: Rule, account: string, path: string, fields: WireFields | undefined): boolean =>
    rule.read?.(requestOf(account, path, fields, fields)) ?? false;

  return {
    checkRead: ({ account, owner }, path) => {
      if (owner) return;
      const rule = ruleOf(collectionOf(path));
      if (!rule.open && !(account && mayRead(rule, account, path, documents.read(path)?.fields))) throw refused();
    },
    checkQuery: ({ account, owner }, { collection, named }, result) => {
      if (owner) return;
      const rule = ruleOf(collection);
      if (rule.open) return;
      const mayFind = rule.findable && namesTraveller(named);
      if (!account && mayFind && rule.findable === 'by anybody') return;
      // An empty answer would still tell that there is nothing, so the place itself is judged too.
      if (!account || !mayRead(rule, account, `${collection}/-`, undefined)) throw refused();
      for (const { path, fields } of result) {
        if (mayRead(rule, account, path, fields)) continue;
        if (!mayFind) throw refused();
        found.add(account, fields);
      }
    },
    checkWrite: ({ account = '', owner }, changes) => {
      if (owner) return;
      for (const { path, before, after } of changes) {
        const rule = ruleOf(collectionOf(path));
        if (!(account || rule.openToWriters) || !rule.write?.(requestOf(account, path, before?.fields, after?.fields))) throw refused();
      }
    },
  };
}
