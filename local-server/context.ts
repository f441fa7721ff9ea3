import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import type { Database } from 'node-sqlite3-wasm';
import type { Clock } from './clock';
import type { Faults } from './control/faults';
import type { Access } from './documents/access';
import type { Documents } from './documents/store';

/** The country and the address that the trace service tells a device; tests may set them. Without an `ip` the service tells the device's real address. */
interface Whereabouts {
  loc: string;
  ip?: string;
}

/** The tools and data that all services of one running server share. */
export interface ServerContext {
  documents: Documents;
  /** Who may read and write which documents. */
  access: Access;
  clock: Clock;
  whereabouts: Whereabouts;
  faults: Faults;
  /** The server's only database file. Each service keeps its own tables there, named after the service. */
  database: Database;
  /** Folder for data that doesn't fit into a database, such as uploaded files. */
  dataFolder: string;
  /** Key that signs the tokens this server hands out; kept across restarts. */
  secret: string;
}

/**
 * A service looks at a request and answers it, or gives false to let the next service look.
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
