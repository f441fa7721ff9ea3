import type { ServerContext } from '../context';
import { toFields } from '../documents/plain';
import { seedCollections } from './index';

/** "demo" stands for the records that the operator publishes, "empty" for no records. */
export type SeedName = 'demo' | 'empty';

/** The time between two documents. Clients read the collections page by page in the order of these times, so no two documents may have the same. */
const stepMs = 2;

function seedWrites(now: Date) {
  const documents = seedCollections.flatMap(({ collection, documents: rows }) => rows.map((row) => ({ path: `${collection}/${row.key}`, row })));
  const first = now.getTime() - documents.length * stepMs;
  return documents.map(({ path, row }, at) => {
    const time = new Date(first + at * stepMs);
    return { path, change: toFields({ created_at: time, updated_at: time, ...row }) };
  });
}

/** Fills a new database once. After a restart the records stay as they are. */
export function loadSeed({ database, documents, clock }: ServerContext, seed: SeedName): void {
  database.exec('CREATE TABLE IF NOT EXISTS seeded (name TEXT NOT NULL)');
  if (database.get('SELECT name FROM seeded')) return;
  if (seed === 'demo') documents.commit(seedWrites(clock.now()));
  database.run('INSERT INTO seeded VALUES (?)', [seed]);
}
