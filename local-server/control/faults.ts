import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';

/** Makes answers fail, wait or never come. */
export interface Fault {
  /** "QUERY" stands for the queries on a client's stream to the document database. Such queries can only be delayed. */
  method?: string;
  /** A text that the path (or the query) contains, or "*" for every path. */
  match: string;
  /** With the status 0 the answer never comes. Without a status the request is answered as usual, after the delay. */
  status?: number;
  delayMs?: number;
  /** How many requests the fault disturbs; all of them when missing. */
  times?: number;
}

export class Faults {
  private faults: Fault[] = [];
  private readonly unanswered = new Set<Duplex>();
  private ended = new AbortController();

  /**
   * Replaces all faults. Requests that were delayed go on at once. The connections of requests
   * that would never be answered are closed, so that their callers can try again.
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

  /** Resolves when a delayed query may be answered; undefined when no fault delays the query. */
  holdQuery(query: string): Promise<void> | undefined {
    const fault = this.take(({ method, match }) => method === 'QUERY' && query.includes(match));
    return fault && this.hold(fault);
  }

  /**
   * Disturbs a request if a fault is meant for it. Gives the status with which the request
   * fails, 0 when the request is never answered, or undefined when the request may go on.
   */
  async apply({ method, socket }: IncomingMessage, path: string): Promise<number | undefined> {
    const fault = this.take((one) => (one.match === '*' || path.includes(one.match)) && (!one.method || one.method === method));
    if (!fault) return undefined;
    if (fault.delayMs) await this.hold(fault);
    if (fault.status === 0) this.unanswered.add(socket.once('close', () => this.unanswered.delete(socket)));
    return fault.status;
  }
}
