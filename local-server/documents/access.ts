import type { Database } from 'node-sqlite3-wasm';
import type { Clock } from '../clock';
import type { Caller } from './caller';
import { DocumentError } from './errors';
import { fits, FoundRecords, type Search, told } from './found';
import type { Query } from './query';
import type { Request } from './request';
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
  /**
   * Gives what the caller gets of each document that the query finds. What they may not know of
   * is left out without a word: a refusal would tell them that it is there.
   */
  answerTo(caller: Caller, query: Query): (document: StoredDocument) => StoredDocument | undefined;
  checkWrite(caller: Caller, changes: DocumentChange[]): void;
}

export function createAccess({ documents, database, clock }: { documents: Documents; database: Database; clock: Clock }): Access {
  const found = new FoundRecords(database);

  const requestOf = (account: string, path: string, before: WireFields | undefined, after: WireFields | undefined): Request => ({
    account,
    collection: collectionOf(path),
    ids: idsOf(path),
    before,
    after,
    documents,
    found,
    now: clock.now(),
  });
  const mayRead = (rule: Rule, account: string, path: string, fields: WireFields | undefined): boolean =>
    rule.read?.(requestOf(account, path, fields, fields)) ?? false;

  /** Officers have a record of their own. */
  const maySearch = (account: string | undefined, { by }: Search): boolean =>
    by === 'anybody' || Boolean(account && (by !== 'officers' || documents.read(`users/${account}`)));

  return {
    checkRead: ({ account, owner }, path) => {
      if (owner) return;
      const rule = ruleOf(collectionOf(path));
      if (!rule.open && !(account && mayRead(rule, account, path, documents.read(path)?.fields))) throw refused();
    },
    answerTo: ({ account, owner }, query) => {
      if (owner) return (document) => document;
      const { collection } = query;
      const rule = ruleOf(collection);
      if (rule.open) return (document) => document;
      const search = rule.searches?.find((one) => fits(one, query) && maySearch(account, one));
      if (!search && !(account && mayRead(rule, account, `${collection}/-`, undefined))) throw refused();
      return (document) => {
        if (account && mayRead(rule, account, document.path, document.fields)) return document;
        if (account && search?.opens) found.add(account, collection, document.fields);
        return search && told(document, search);
      };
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
