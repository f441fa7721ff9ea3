import type { Database } from './database.types';
import { type Call, openInWorker } from './databaseInWorker';
import { changeListeners, isFull } from './databaseQueue';

export type { Database, SqlRow, SqlValue, Statement, Write } from './database.types';
export { isFull };

type Message =
  | { type: 'call'; id: string; call: Call }
  | { type: 'answer'; id: string; result?: unknown; error?: string }
  | { type: 'changed'; tables: readonly string[] }
  /** A tab has taken over the file. */
  | { type: 'held' };

interface Waiting {
  call: Call;
  resolve: (result: never) => void;
  reject: (error: unknown) => void;
}

type File = Pick<Database, 'read' | 'write'>;

/** In bytes: about the room that the first tables need. */
const FIRST_ROOM = 1_000_000;

/** Whether a new file gets enough room for the first tables. The room is freed at once, but stays with the file. */
async function findsRoom(file: File): Promise<boolean> {
  try {
    const tables = await file.read({ sql: 'SELECT 1 FROM sqlite_master' });
    if (tables.length) return true;
    await file.write({ statements: [{ sql: `CREATE TABLE room AS SELECT zeroblob(${FIRST_ROOM})` }] });
    await file.write({ statements: [{ sql: 'DROP TABLE room' }] });
    return true;
  } catch (error) {
    if (isFull(error)) return false;
    throw error;
  }
}

/**
 * Some browsers have no place for the files of private windows and of pages without HTTPS.
 * There, and on a device that is full from the start, the tables exist as long as the page is open.
 */
async function open(name: string): Promise<File> {
  const hasPlace = await navigator.storage.getDirectory().then(Boolean, () => false);
  const file = hasPlace && openInWorker(name);
  if (file && (await findsRoom(file))) return file;
  return (await import('./databaseInMemory')).openInMemory(name);
}

/**
 * A browser lets only one tab at a time open the file. The tab that has the lock opens the file
 * and answers the other tabs. When this tab closes, the next one takes over, and all calls without
 * an answer are made again. So every write may be carried out twice.
 */
export function openDatabase(name: string): Database {
  const tab = Math.random().toString(36).slice(2);
  const channel = new BroadcastChannel(name);
  const send = (message: Message) => channel.postMessage(message);
  const { tell, subscribe } = changeListeners();
  const waiting = new Map<string, Waiting>();
  let opening: ReturnType<typeof open> | undefined;
  let isHolder = false;
  let count = 0;

  function openFile() {
    opening ??= open(name);
    opening.catch(() => (opening = undefined));
    return opening;
  }

  async function carryOut(call: Call): Promise<unknown> {
    const file = await openFile();
    if ('read' in call) return file.read(call.read);
    const isDone = await file.write(call.write);
    const { tables } = call.write;
    if (isDone && tables?.length) {
      tell(tables);
      send({ type: 'changed', tables });
    }
    return isDone;
  }

  function ask(id: string, { call, resolve, reject }: Waiting) {
    if (!isHolder) return send({ type: 'call', id, call });
    waiting.delete(id);
    carryOut(call).then(resolve as (result: unknown) => void, reject);
  }

  const askAgain = () => waiting.forEach((entry, id) => ask(id, entry));

  function call<Result>(what: Call): Promise<Result> {
    return new Promise<Result>((resolve, reject) => {
      const id = `${tab} ${(count += 1)}`;
      const entry = { call: what, resolve, reject };
      waiting.set(id, entry);
      ask(id, entry);
    });
  }

  channel.onmessage = ({ data: message }: MessageEvent<Message>) => {
    if (message.type === 'changed') tell(message.tables);
    else if (message.type === 'held') askAgain();
    else if (message.type === 'answer') {
      const entry = waiting.get(message.id);
      waiting.delete(message.id);
      if (message.error === undefined) entry?.resolve(message.result as never);
      else entry?.reject(new Error(message.error));
    } else if (isHolder) {
      const { id } = message;
      carryOut(message.call).then(
        (result) => send({ type: 'answer', id, result }),
        (error: unknown) => send({ type: 'answer', id, error: String(error) }),
      );
    }
  };

  const held = new Promise<void>((resolve) => {
    function hold() {
      isHolder = true;
      askAgain();
      send({ type: 'held' });
      resolve();
      // The tab never gives the lock back: the browser frees the lock when the tab closes.
      return new Promise<never>(() => {});
    }
    if ('locks' in navigator) void navigator.locks.request(`database ${name}`, hold);
    else void hold();
  });

  return {
    read: (statement) => call({ read: statement }),
    write: (write) => call({ write }),
    subscribe,
    held,
  };
}
