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

/** The way to a local table. Its rows are the server's records, with dates, and never leave: deleted ones are marked. */
export interface TableAccess<Row> {
  /** The rows as they are now. */
  get(query?: Query<Row>): Promise<Row[]>;
  /** The rows now and after every change. Gives the function that ends it. */
  observe(query: Query<Row>, onRows: (rows: Row[]) => void, options?: ObserveOptions<Row>): () => void;
  /** Keeps records that the server has confirmed: all or none, each as a whole. */
  batch<Given extends ServerRecord>(records: readonly Given[]): Promise<void>;
  /** Keeps parts of records: the rows' other fields stay. Those of an account only while the tables are that account's. */
  merge<Given extends PartOfRecord>(records: readonly Given[], account?: string): Promise<void>;
}

/** Tables that one feature alone reads need no name below. */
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
