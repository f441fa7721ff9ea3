export type SqlValue = string | number | null;

export interface Statement {
  sql: string;
  values?: readonly SqlValue[];
}

export interface Write {
  /** All of them take effect, or none. */
  statements: readonly Statement[];
  /** Nothing is written unless this query finds a row at that moment. */
  onlyIf?: Statement;
  /** The tables that change, for those who watch them. */
  tables?: readonly string[];
  /** Needs no room beside the file, as on a full device. Only the end of the process in the same moment could then damage it. */
  isTight?: boolean;
}

export type SqlRow = Record<string, SqlValue>;

/** One SQLite file. Reads and writes take effect in the order of the calls, so no read sees half a write. */
export interface Database {
  read: <Row = SqlRow>(statement: Statement) => Promise<Row[]>;
  /** False when `onlyIf` found nothing. */
  write: (write: Write) => Promise<boolean>;
  /** Calls back after each finished write, whoever made it, with the tables that changed. */
  subscribe: (listener: (tables: readonly string[]) => void) => () => void;
  /** Resolves when this process has the file for itself. Of several browser tabs one does; another follows when it closes. */
  held: Promise<void>;
}

/** What the platform's SQLite offers. */
export interface Connection {
  run: (statement: Statement) => Promise<unknown>;
  all: (statement: Statement) => Promise<unknown[]>;
}
