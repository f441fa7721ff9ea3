import type { Statement } from '@/platform/database';
import { quote, type Table } from './defineTable';
import { camArrivalMovement } from './tables/camArrivalMovement';
import { camVisaOnlineMovement } from './tables/camVisaOnlineMovement';
import { chatMessages } from './tables/chatMessages';
import { countries } from './tables/countries';
import { occupations } from './tables/occupations';
import { passportTypes } from './tables/passportTypes';
import { profiles } from './tables/profiles';
import { symptoms } from './tables/symptoms';
import { temples } from './tables/temples';
import { travelPurposes } from './tables/travelPurposes';
import { unfilledTables } from './tables/unfilled';

/** A file of another version is emptied and filled again from the server. Raise it with every change of a table. */
export const SCHEMA_VERSION = 49;

export const tables: readonly Table[] = [
  profiles,
  symptoms,
  countries,
  camArrivalMovement,
  camVisaOnlineMovement,
  chatMessages,
  passportTypes,
  occupations,
  travelPurposes,
  temples,
  ...unfilledTables,
];

const create = (name: string, columns: string): Statement[] => [{ sql: `DROP TABLE IF EXISTS ${quote(name)}` }, { sql: `CREATE TABLE ${quote(name)} (${columns})` }];

export const setUp: readonly Statement[] = [
  ...tables.flatMap(({ name, definition, indexes = [] }) => [
    ...create(name, definition),
    ...indexes.map((column) => ({ sql: `CREATE INDEX ${quote(`${name} by ${column}`)} ON ${quote(name)} (${quote(column)})` })),
  ]),
  // How far each pull has come. It lies beside the rows so that both are written together.
  ...create('cursors', 'pull TEXT PRIMARY KEY, oldest TEXT, newest INTEGER'),
  // Whose rows the personal tables hold.
  ...create('account', 'uid TEXT'),
  // Work that waits for the server comes from the person, so it outlives the tables.
  { sql: 'CREATE TABLE IF NOT EXISTS jobs (id INTEGER PRIMARY KEY AUTOINCREMENT, worker TEXT, payload TEXT, failures INTEGER DEFAULT 0, due INTEGER DEFAULT 0, UNIQUE (worker, payload))' },
  { sql: `PRAGMA user_version = ${SCHEMA_VERSION}` },
];

export const isOtherVersion: Statement = { sql: `SELECT 1 FROM pragma_user_version WHERE user_version <> ${SCHEMA_VERSION}` };
