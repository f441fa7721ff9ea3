import type { Database } from 'node-sqlite3-wasm';
import type { Clock } from '../clock';
import type { Caller } from './caller';
import { DocumentError } from './errors';
import { type VisibleFields, fits, inPart, isToldAll, type Search } from './found';
import { FoundRecords } from './foundRecords';
import { Guesses } from './guesses';
import { toPlain } from './plain';
import { type Query, runQuery } from './query';
import type { Request } from './request';
import { type Rule, rules } from './rules';
import type { Documents } from './store';
import type { DocumentChange, PlainRecord, StoredDocument, WireFields } from './types';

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

/** Applies the rules. Each function throws when the rules refuse the caller. */
export interface Access {
  /** The document as the caller may see it; undefined when there is no document. */
  read(caller: Caller, path: string): StoredDocument | undefined;
  /**
   * Gives a function that shows the documents of the result as the caller may see them. Documents that the
   * caller may not see are left out silently, because a refusal would tell that they exist.
   */
  answerTo(caller: Caller, query: Query): (document: StoredDocument) => StoredDocument | undefined;
  checkWrite(caller: Caller, changes: DocumentChange[]): void;
}

export function createAccess({ documents, database, clock }: { documents: Documents; database: Database; clock: Clock }): Access {
  const found = new FoundRecords(database);
  const guesses = new Guesses(clock);

  function rowsAfter(changes: readonly DocumentChange[], collection: string, headerKey: string | null | undefined): PlainRecord[] {
    const written = new Map(changes.filter(({ path }) => collectionOf(path) === collection).map(({ path, after }) => [path, after && toPlain(after.fields)]));
    const stored = documents.find(collection, { headerKey: headerKey ?? undefined }).filter(({ key }) => !written.has(`${collection}/${key as string}`));
    return [...stored, ...[...written.values()].filter((record) => record !== undefined && record.headerKey === headerKey)] as PlainRecord[];
  }

  const requestOf = (
    account: string,
    path: string,
    before: WireFields | undefined,
    after: WireFields | undefined,
    changes: readonly DocumentChange[] = [],
  ): Request => ({
    account,
    collection: collectionOf(path),
    ids: idsOf(path),
    before,
    after,
    documents,
    rowsOf: (headerKey) => rowsAfter(changes, collectionOf(path), headerKey),
    found,
    now: clock.now(),
  });
  /** Whether the account may ask for documents at this place. Even the answer that there is no document would tell something. */
  const mayLook = ({ read }: Rule, account: string | undefined, path: string): boolean =>
    account !== undefined && (read?.(requestOf(account, path, undefined, undefined)) ?? false);

  /** The document as the account may see it. Where the account may see only some fields, `mayTell` decides whether it gets them. */
  function view({ read, glimpse }: Rule, account: string | undefined, document: StoredDocument, mayTell: (tells: VisibleFields) => boolean = () => true) {
    if (account === undefined) return undefined;
    const request = requestOf(account, document.path, document.fields, document.fields);
    if (read?.(request)) return document;
    return glimpse?.when(request) && mayTell(glimpse.tells) ? inPart(document, glimpse.tells) : undefined;
  }

  /** Officers are the accounts that have a record in `users`. */
  const isOfficer = (account: string): boolean => documents.read(`users/${account}`) !== undefined;
  const maySearch = (account: string | undefined, { by }: Search): boolean =>
    by === 'anybody' || (account !== undefined && (by !== 'officers' || isOfficer(account)));

  return {
    read: ({ account, owner }, path) => {
      const document = documents.read(path);
      if (owner) return document;
      const rule = ruleOf(collectionOf(path));
      if (rule.open) return document;
      const seen = document && view(rule, account, document);
      if (!seen && (document || !mayLook(rule, account, path))) throw refused();
      return seen;
    },
    answerTo: ({ account, owner }, query) => {
      if (owner) return (document) => document;
      const { collection } = query;
      const rule = ruleOf(collection);
      if (rule.open) return (document) => document;
      const search = rule.searches?.find((one) => fits(one, query) && maySearch(account, one));
      if (!search && !mayLook(rule, account, `${collection}/-`)) throw refused();
      const viewOf = (document: StoredDocument) => view(rule, account, document, (tells) => isToldAll(tells, query));
      // Officers look for everybody who stands before them.
      const guess = search && account && !isOfficer(account) ? guesses.begin(account, search.names, query) : undefined;
      if (guess?.isOneTooMany) {
        // The account still gets its own records. Without any, an empty answer would say that the traveller has none.
        if (runQuery(documents, query, viewOf).length === 0) throw refused();
        return viewOf;
      }
      return (document) => {
        guess?.hit();
        const seen = viewOf(document);
        if (!search || seen === document || search.finds?.(document.fields) === false) return seen;
        if (account && search.opens) found.add(account, collection, document);
        return search.tells ? inPart(document, search.tells) : document;
      };
    },
    checkWrite: ({ account = '', owner }, changes) => {
      if (owner) return;
      for (const { path, before, after } of changes) {
        const rule = ruleOf(collectionOf(path));
        if (!(account || rule.openToWriters) || !rule.write?.(requestOf(account, path, before?.fields, after?.fields, changes))) throw refused();
      }
    },
  };
}
