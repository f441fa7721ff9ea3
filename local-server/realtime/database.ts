import type { Clock } from '../clock';
import { mayRead, mayWrite } from './rules';
import { segments, settle, valueAt, withValue, type Json } from './tree';

export interface Write {
  path: string[];
  value: Json;
}

/** A client that is connected. */
export interface Client {
  account: string | undefined;
  /** The paths whose values the client gets whenever they change. */
  listening: Set<string>;
  /** The writes that the server makes for the client when the connection ends. */
  farewell: Write[];
  push(path: string, value: Json): void;
}

const touches = (listened: string[], changed: string[]) => listened.every((name, at) => at >= changed.length || name === changed[at]);

/**
 * The shared tree and the clients that listen to it. The tree is kept in memory alone, because it holds
 * only the time and who is present. After a restart of the server, clients report their presence again.
 */
export class RealtimeDatabase {
  private root: Json = null;
  private readonly clients = new Set<Client>();

  constructor(private readonly clock: Clock) {}

  join(client: Client): void {
    this.clients.add(client);
  }

  leave(client: Client): void {
    this.clients.delete(client);
    this.write(client.farewell);
  }

  read(path: string, client: Client): Json | undefined {
    return mayRead(segments(path), client.account) ? valueAt(this.root, segments(path)) : undefined;
  }

  allows(writes: Write[], client: Client): boolean {
    return writes.every(({ path, value }) => mayWrite(path, value, client.account));
  }

  write(writes: Write[]): void {
    const now = this.clock.now().getTime();
    for (const { path, value } of writes) this.root = withValue(this.root, path, settle(value, now));
    for (const client of this.clients) {
      for (const listened of client.listening) {
        const value = writes.some(({ path }) => touches(segments(listened), path)) ? this.read(listened, client) : undefined;
        if (value !== undefined) client.push(listened, value);
      }
    }
  }
}
