import type { ServerContext } from '../context';
import { toFields } from '../documents/plain';
import { seedCollections } from './index';

/** "demo" is the operator's published data, "empty" nothing at all. */
export type SeedName = 'demo' | 'empty';

/** Clients read these collections page by page, by this time: it has to tell any two documents apart. */
const stepMs = 2;

function seedWrites(now: Date) {
  const documents = seedCollections.flatMap(({ collection, documents: rows }) => rows.map((row) => ({ path: `${collection}/${row.key}`, row })));
  const first = now.getTime() - documents.length * stepMs;
  return documents.map(({ path, row }, at) => {
    const time = new Date(first + at * stepMs);
    return { path, change: toFields({ created_at: time, updated_at: time, ...row }) };
  });
}

/** Fills new data once; after a restart everything is as it was left. */
export function loadSeed({ database, documents, clock }: ServerContext, seed: SeedName): void {
  database.exec('CREATE TABLE IF NOT EXISTS seeded (name TEXT NOT NULL)');
  if (database.get('SELECT name FROM seeded')) return;
  if (seed === 'demo') documents.commit(seedWrites(clock.now()));
  database.run('INSERT INTO seeded VALUES (?)', [seed]);
}
