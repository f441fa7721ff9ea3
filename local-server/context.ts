import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import type { Database } from 'node-sqlite3-wasm';
import type { Clock } from './clock';
import type { Faults } from './control/faults';
import type { Access } from './documents/access';
import type { Documents } from './documents/store';

/** Where the trace service says that the device is; tests may set it. Without an `ip` it is the caller's own. */
interface Whereabouts {
  loc: string;
  ip?: string;
}

/** What every service of the local server works with. One object for each running server. */
export interface ServerContext {
  documents: Documents;
  /** Who may read and write which documents. */
  access: Access;
  clock: Clock;
  whereabouts: Whereabouts;
  faults: Faults;
  /** The server's one database file. A service keeps its own tables in it, named after itself. */
  database: Database;
  /** Folder for what does not fit a database, such as uploaded files. */
  dataFolder: string;
  /** Key that signs the tokens this server hands out; kept across restarts. */
  secret: string;
}

/**
 * A service looks at a request and answers it, or gives false to let the next one look.
 * `url` is the parsed address; the path is still percent-encoded.
 */
export type RequestHandler = (request: IncomingMessage, response: ServerResponse, url: URL) => Promise<boolean> | boolean;

export interface Service {
  handle: RequestHandler;
  /** For services that speak over a WebSocket. */
  attach?(server: Server): void;
  close?(): void;
}

export type ServiceFactory = (context: ServerContext) => Service;
