import { create } from 'zustand';
import { isFull, openDatabase, type Statement, type Write } from '@/platform/database';
import { setUp } from './schema';

const database = openDatabase('D-AVI');
let preparing: Promise<void> | undefined;
let isFailed = false;

/** Whether the device has too little room for the tables. */
export const useRoomStore = create(() => ({ isFull: false }));

/** On a full device, tries the write again, after the statements of `makeRoom` have freed some room. */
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
  // If the tables could not be brought up to date, their old rows can still be read.
  await (preparing ?? prepare()).catch(() => {});
  return database.read<Row>(statement);
}

const ready = () => (preparing && !isFailed ? preparing : prepare());

/** Carries out either all statements or none. False when `onlyIf` has found nothing. A full device uses its reserve of room for this. */
export async function writeSql(write: Write): Promise<boolean> {
  await ready();
  return writeAnyway(write, [{ sql: 'DELETE FROM reserve' }]);
}

/** Like `writeSql`, but fails on a full device. For data that can wait until there is room. */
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

/** Creates the reserve of room if it is missing. On a device that was full, this finds out whether there is room again. */
export async function keepReserve(): Promise<void> {
  const isMissing = { sql: 'SELECT 1 WHERE NOT EXISTS (SELECT 1 FROM reserve)' };
  await writeIfRoom({
    onlyIf: useRoomStore.getState().isFull ? undefined : isMissing,
    statements: [{ sql: 'DELETE FROM reserve' }, { sql: 'INSERT INTO reserve VALUES (zeroblob(?))', values: [RESERVE] }],
  });
  useRoomStore.setState({ isFull: false });
}

export const onTablesChanged = database.subscribe;

/** Resolves when this browser tab is the one that has the database; on a phone at once. */
export const databaseHeld = database.held;
