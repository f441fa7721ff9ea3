import { create } from 'zustand';
import { isFull, openDatabase, type Statement, type Write } from '@/platform/database';
import { setUp } from './schema';

const database = openDatabase('D-AVI');
let preparing: Promise<void> | undefined;
let isFailed = false;

/** Whether the device has no room for all that the tables should hold. */
export const useRoomStore = create(() => ({ isFull: false }));

/** A full device takes the write as well, once the first statements have made room for it. */
async function writeAnyway(write: Write, makeRoom: readonly Statement[] = []): Promise<boolean> {
  try {
    return await database.write(write);
  } catch (error) {
    if (!isFull(error)) throw error;
    useRoomStore.setState({ isFull: true });
    return database.write({ ...write, statements: [...makeRoom, ...write.statements], isTight: true });
  }
}

function prepare(): Promise<void> {
  isFailed = false;
  preparing = setUp({ read: database.read, write: writeAnyway });
  preparing.catch(() => (isFailed = true));
  return preparing;
}

export async function readSql<Row>(statement: Statement): Promise<Row[]> {
  // Tables that could not be changed can still be read.
  await (preparing ?? prepare()).catch(() => {});
  return database.read<Row>(statement);
}

const ready = () => (preparing && !isFailed ? preparing : prepare());

/** All statements or none. False when `onlyIf` found nothing. On a full device this goes into the reserve, for as long as that lasts. */
export async function writeSql(write: Write): Promise<boolean> {
  await ready();
  return writeAnyway(write, [{ sql: 'DELETE FROM reserve' }]);
}

/** For what can wait until there is room. */
export async function writeIfRoom(write: Write): Promise<boolean> {
  await ready();
  try {
    return await database.write(write);
  } catch (error) {
    if (isFull(error)) useRoomStore.setState({ isFull: true });
    throw error;
  }
}

const RESERVE = 1_000_000;

/** Makes the reserve where it is missing. On a device that was full this tells whether there is room again. */
export async function keepReserve(): Promise<void> {
  const isMissing = { sql: 'SELECT 1 WHERE NOT EXISTS (SELECT 1 FROM reserve)' };
  await writeIfRoom({
    onlyIf: useRoomStore.getState().isFull ? undefined : isMissing,
    statements: [{ sql: 'DELETE FROM reserve' }, { sql: 'INSERT INTO reserve VALUES (zeroblob(?))', values: [RESERVE] }],
  });
  useRoomStore.setState({ isFull: false });
}

export const onTablesChanged = database.subscribe;

/** Resolves when this process is the one that works for all. */
export const databaseHeld = database.held;
