export type SqlValue = string | number | null;

export interface Statement {
  sql: string;
  values?: readonly SqlValue[];
}

export interface Write {
  /** Either all statements take effect or none. */
  statements: readonly Statement[];
  /** The statements are carried out only if this query finds a row. */
  onlyIf?: Statement;
  /** The tables that the statements change; whoever watches them is told. */
  tables?: readonly string[];
  /** For a full device: the write needs no room beside the database's file. If the process ends during such a write, the file may be damaged. */
  isTight?: boolean;
}

export type SqlRow = Record<string, SqlValue>;

/** One SQLite file. Reads and writes take effect in the order of the calls, so no read sees half a write. */
export interface Database {
  read: <Row = SqlRow>(statement: Statement) => Promise<Row[]>;
  /** Gives false when `onlyIf` has found nothing. */
  write: (write: Write) => Promise<boolean>;
  /** Calls back after each finished write, whoever made it, with the tables that changed. */
  subscribe: (listener: (tables: readonly string[]) => void) => () => void;
  /** Resolves when this process has the file for itself. Only one of several browser tabs has the file; when that tab closes, another takes over. */
  held: Promise<void>;
}

/** The functions that an adapter needs from the platform's SQLite. */
export interface Connection {
  run: (statement: Statement) => Promise<unknown>;
  all: (statement: Statement) => Promise<unknown[]>;
}
