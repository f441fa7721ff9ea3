import type { Connection, Database, Write } from './database.types';

/** Whether a write failed because the device is full, or the room that it gives the browser. */
export const isFull = (error: unknown): boolean => /disk is full|QuotaExceeded/.test(String(error));

/**
 * Rows are long, so larger pages of the file save most of the reading and writing, above all in
 * private windows. With 30 MB of such pages in memory, a large table is read in a third of the time.
 */
const SETTINGS = 'PRAGMA page_size = 16384; PRAGMA cache_size = -32000; PRAGMA secure_delete = ON';

async function transact(connection: Connection, { statements, onlyIf }: Write): Promise<boolean> {
  await connection.run({ sql: 'BEGIN IMMEDIATE' });
  try {
    const goesOn = !onlyIf || (await connection.all(onlyIf)).length > 0;
    if (goesOn) for (const statement of statements) await connection.run(statement);
    await connection.run({ sql: 'COMMIT' });
    return goesOn;
  } catch (error) {
    // Fails where SQLite has already ended the transaction by itself.
    await connection.run({ sql: 'ROLLBACK' }).catch(() => {});
    throw error;
  }
}

/** Keeps what is needed to undo the transaction in memory instead of in a second file, which would need room. */
async function transactTightly(connection: Connection, write: Write): Promise<boolean> {
  await connection.run({ sql: 'PRAGMA journal_mode = MEMORY' });
  try {
    return await transact(connection, write);
  } finally {
    await connection.run({ sql: 'PRAGMA journal_mode = DELETE' });
  }
}

/** Makes each call wait for the one before, because an SQLite transaction would include all statements that come in between. */
export function inOrder(open: () => Promise<Connection>): Pick<Database, 'read' | 'write'> {
  let opening: Promise<Connection> | undefined;
  let last: Promise<unknown> = Promise.resolve();

  async function begin() {
    const connection = await open();
    await connection.run({ sql: SETTINGS });
    return connection;
  }

  const connect = () => {
    opening ??= begin();
    opening.catch(() => (opening = undefined));
    return opening;
  };
  const next = <Result>(work: (connection: Connection) => Promise<Result>): Promise<Result> => {
    const result = last.then(connect).then(work);
    last = result.catch(() => {});
    return result;
  };

  return {
    read: <Row>(statement: Parameters<Database['read']>[0]) => next((connection) => connection.all(statement) as Promise<Row[]>),
    write: (write) => next((connection) => (write.isTight ? transactTightly : transact)(connection, write)),
  };
}

/** Keeps the listeners for changed tables, and tells them. */
export function changeListeners() {
  const listeners = new Set<(tables: readonly string[]) => void>();
  return {
    tell: (tables: readonly string[]) => listeners.forEach((listener) => listener(tables)),
    subscribe: (listener: (tables: readonly string[]) => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** A database whose file no other process opens. */
export function ownDatabase(open: () => Promise<Connection>): Database {
  const { read, write } = inOrder(open);
  const { tell, subscribe } = changeListeners();
  return {
    read,
    async write(change) {
      const isDone = await write(change);
      if (isDone && change.tables?.length) tell(change.tables);
      return isDone;
    },
    subscribe,
    held: Promise.resolve(),
  };
}
