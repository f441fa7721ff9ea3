import { openDatabase, type Statement, type Write } from '@/platform/database';
import { setUp } from './schema';

const database = openDatabase('D-AVI');
let preparing: Promise<void> | undefined;
let isFailed = false;

function prepare(): Promise<void> {
  isFailed = false;
  preparing = setUp(database);
  preparing.catch(() => (isFailed = true));
  return preparing;
}

export async function readSql<Row>(statement: Statement): Promise<Row[]> {
  // Tables that could not be changed, as on a full device, can still be read.
  await (preparing ?? prepare()).catch(() => {});
  return database.read<Row>(statement);
}

/** All statements or none. False when `onlyIf` found nothing. */
export async function writeSql(write: Write): Promise<boolean> {
  await (preparing && !isFailed ? preparing : prepare());
  return database.write(write);
}

export const onTablesChanged = database.subscribe;

/** Resolves when this process is the one that works for all. */
export const databaseHeld = database.held;
