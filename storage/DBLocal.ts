import type { Statement } from '@/platform/database';
import type { Table } from './defineTable';
import { type ObserveOptions, observeRows } from './observe';
import { type Query, select } from './query';
import { changeRow, type PartOfRecord, replaceRows, type ServerRecord } from './rows';
import { readSql, writeSql } from './store';
import { camArrivalMovement } from './tables/camArrivalMovement';
import { camVisaOnlineMovement } from './tables/camVisaOnlineMovement';
import { chatMessages } from './tables/chatMessages';
import { countries } from './tables/countries';
import { occupations } from './tables/occupations';
import { passportTypes } from './tables/passportTypes';
import { profiles } from './tables/profiles';
import { temples } from './tables/temples';
import { travelPurposes } from './tables/travelPurposes';

/** Reads and writes a local table. Its rows are the server's records, with times as `Date`. Deleted records stay as rows with a mark. */
export interface TableAccess<Row> {
  /** Reads the rows once. */
  get(query?: Query<Row>): Promise<Row[]>;
  /** Calls back with the current rows, and again after every change. The returned function ends this. */
  observe(query: Query<Row>, onRows: (rows: Row[]) => void, options?: ObserveOptions<Row>): () => void;
  /** Writes whole records that the server has confirmed: either all of them or none. */
  batch<Given extends ServerRecord>(records: readonly Given[]): Promise<void>;
  /** Writes parts of records; all other fields of the rows stay. With `account`, writes only while the tables belong to this account. */
  merge<Given extends PartOfRecord>(records: readonly Given[], account?: string): Promise<void>;
}

/** Gives access to a table. The constants below are for tables that several features use. */
export function accessTo<Row>(table: Table<Row>): TableAccess<Row> {
  const write = async (statements: ReturnType<typeof replaceRows>, onlyIf?: Statement) => {
    if (statements.length) await writeSql({ statements, tables: [table.name], onlyIf });
  };
  return {
    get: async (query = {}) => (await readSql<never>(select(table, query))).map(table.toRow),
    observe: (query, onRows, options) => observeRows(table, query, onRows, options),
    batch: (records) => write(replaceRows(table, records)),
    merge: (records, account) =>
      write(
        records.flatMap((record) => changeRow(table, record)),
        account === undefined ? undefined : { sql: 'SELECT 1 FROM account WHERE uid = ?', values: [account] },
      ),
  };
}

export const ProfileDAO = accessTo(profiles);
export const CountriesDAO = accessTo(countries);
export const CamArrivalMovementDAO = accessTo(camArrivalMovement);
export const VisaOnlineMovementDAO = accessTo(camVisaOnlineMovement);
export const ChatMessageDAO = accessTo(chatMessages);
export const PassportTypeDAO = accessTo(passportTypes);
export const OccupationDAO = accessTo(occupations);
export const TravelPurposeDAO = accessTo(travelPurposes);
export const TempleDAO = accessTo(temples);
