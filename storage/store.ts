import { openDatabase, type Statement, type Write } from '@/platform/database';
import { isOtherVersion, setUp } from './schema';
import { syncStorage } from './syncStorage';

const database = openDatabase('D-AVI');
let preparing: Promise<unknown> | undefined;

async function prepare() {
  const isNew = await database.write({ statements: setUp, onlyIf: isOtherVersion });
  // What was downloaded into the former tables has to be downloaded again.
  if (isNew) syncStorage.clear();
}

function prepared(): Promise<unknown> {
  preparing ??= prepare();
  preparing.catch(() => (preparing = undefined));
  return preparing;
}

export async function readSql<Row>(statement: Statement): Promise<Row[]> {
  await prepared();
  return database.read<Row>(statement);
}

/** All statements or none. False when `onlyIf` found nothing. */
export async function writeSql(write: Write): Promise<boolean> {
  await prepared();
  return database.write(write);
}

export const onTablesChanged = database.subscribe;

/** Resolves when this process is the one that works for all. */
export const databaseHeld = database.held;
