import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';

/** Makes answers fail, wait or never come. */
export interface Fault {
  /** "QUERY" is for what the document database is asked on a client's stream: it can only wait. */
  method?: string;
  /** A text that the path (or the query) contains, or "*" for every path. */
  match: string;
  /** 0: the answer never comes. Without a status the request is answered as usual, after the delay. */
  status?: number;
  delayMs?: number;
  /** How often; always when missing. */
  times?: number;
}

export class Faults {
  private faults: Fault[] = [];
  private readonly unanswered = new Set<Duplex>();
  private ended = new AbortController();

  /**
   * What waits goes on when the faults that held it end. Requests without an answer end with
   * them, so that their callers can try again.
   */
  set(faults: Fault[]): void {
    this.faults = faults.map((fault) => ({ ...fault }));
    this.ended.abort();
    this.ended = new AbortController();
    for (const socket of this.unanswered) socket.destroy();
    this.unanswered.clear();
  }

  private take(isMeant: (fault: Fault) => boolean): Fault | undefined {
    const fault = this.faults.find((one) => one.times !== 0 && isMeant(one));
    if (fault?.times) fault.times -= 1;
    return fault;
  }

  private hold({ delayMs }: Fault): Promise<void> {
    return wait(delayMs, undefined, { signal: this.ended.signal }).catch(() => {});
  }

  /** Ends when a query may be answered that others shall overtake; undefined for all others. */
  holdQuery(query: string): Promise<void> | undefined {
    const fault = this.take(({ method, match }) => method === 'QUERY' && query.includes(match));
    return fault && this.hold(fault);
  }

  /**
   * Lets a request feel the fault that is meant for it. Gives the status with which it
   * fails, 0 when it stays without an answer, or undefined when it may go on.
   */
  async apply({ method, socket }: IncomingMessage, path: string): Promise<number | undefined> {
    const fault = this.take((one) => (one.match === '*' || path.includes(one.match)) && (!one.method || one.method === method));
    if (!fault) return undefined;
    if (fault.delayMs) await this.hold(fault);
    if (fault.status === 0) this.unanswered.add(socket.once('close', () => this.unanswered.delete(socket)));
    return fault.status;
  }
}
