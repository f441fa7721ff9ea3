/*
 * Runs the store on in-memory databases and checks what callers and listeners get back. The fixed
 * clock sets only the times written into fields. Commit times follow the machine's clock or the
 * last commit, so the third test starts far in the future to make them predictable.
 */
import { Database } from 'node-sqlite3-wasm';
import { expect, test } from 'vitest';
import { GeoPoint } from './geoPoint';
import { openDocuments } from './store';
import type { DocumentChange } from './types';

const now = new Date('2026-05-01T08:00:00.123Z');
const clock = { now: () => now, set: () => undefined };

test('keeps plain records, merges by field and resolves written instructions', () => {
  const documents = openDocuments(new Database(), clock);
  const record = {
    key: 'a',
    born: new Date('1980-01-02'),
    place: new GeoPoint(11.5, 104.9),
    tags: ['x', null],
    n: 1.5,
    status: { key: 1, text: 'Active' },
  };
  documents.replace('people/a', record);
  expect(documents.get('people/a')).toEqual(record);

  // Only leaf paths are set, so `status.key` stays 1 while `status.text` changes, and 1.5 + 2
  // gives 3.5.
  documents.merge('people/a', {
    status: { text: 'Gone' },
    left: undefined,
    n: { _methodName: 'increment', value: 2 },
    updated_at: { _methodName: 'serverTimestamp' },
  });
  expect(documents.get('people/a')).toEqual({ ...record, n: 3.5, status: { key: 1, text: 'Gone' }, updated_at: now });
  expect(documents.find('people', { 'status.key': 1, born: record.born })).toHaveLength(1);
  // An undefined condition matches nothing; ignoring it would match every document.
  expect(documents.find('people', { key: undefined })).toEqual([]);
});

test('writes a batch as a whole or not at all, and tells everyone in order', () => {
  const documents = openDocuments(new Database(), clock);
  const heard: string[] = [];
  const hear = (changes: DocumentChange[]) => heard.push(changes.map(({ path }) => path).join());
  // Commits while the first commit is still being told. That news is queued, so `hear`, registered
  // later, still gets `c/1,c/2` first.
  documents.watch((changes) => {
    if (changes[0]?.path === 'c/1') documents.merge('c/answer', { ok: true });
  });
  documents.watch(hear);
  documents.mergeAll([
    { path: 'c/1', record: { a: 1 } },
    { path: 'c/2', record: { a: 2 } },
  ]);
  expect(heard).toEqual(['c/1,c/2', 'c/answer']);
  // The three-part path is refused while staging, before the transaction, so `c/3` isn't stored
  // either.
  expect(() =>
    documents.mergeAll([
      { path: 'c/3', record: { a: 1 } },
      { path: 'c/4/odd', record: {} },
    ]),
  ).toThrow('names no document');
  expect(documents.get('c/3')).toBeUndefined();
});

test('commits later than everything before, whatever the clock says', () => {
  const database = new Database();
  const ahead = '2999-01-01T00:00:00.000998Z';
  const first = openDocuments(database, clock, ahead);
  first.merge('c/1', {});
  expect(first.lastCommit()).toBe('2999-01-01T00:00:00.000999Z');
  first.delete('c/1');
  // The delete carried .000999 over to .001000, which is after `ahead`. Deletions before the
  // store's start are unknown, hence undefined.
  expect([first.deletedSince(ahead), first.deletedSince('2026-01-01T00:00:00.000000Z')]).toEqual([['c/1'], undefined]);

  const second = openDocuments(database, clock);
  second.merge('c/2', {});
  expect(second.read('c/2')?.updateTime).toBe('2999-01-01T00:00:00.001001Z');
});
