import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import type { ServerContext, Service } from './context';
import { createControl } from './control';
import { Faults } from './control/faults';
import { RequestLog } from './control/requests';
import { justAfter } from './documents/time';
import { closeContext, eraseData, openContext } from './openContext';
import { loadSeed, type SeedName } from './seed/load';
import { serviceFactories } from './services';

/** The data, and the services that work on them. A reset replaces the whole run. */
interface Run {
  context: ServerContext;
  services: Service[];
  /** This server listens on no port: it passes WebSocket requests on to the services that wait for them. */
  upgrades: ReturnType<typeof createServer>;
}

export class Backend {
  readonly faults = new Faults();
  readonly requests = new RequestLog();
  private run: Run;

  constructor(
    private readonly folder: string,
    seed: SeedName,
  ) {
    this.run = this.start(seed);
  }

  private start(seed: SeedName, earliest?: string): Run {
    const context = openContext(this.folder, this.faults, earliest);
    loadSeed(context, seed);
    const upgrades = createServer();
    const control = createControl(context, { requests: this.requests, reset: (next) => this.reset(next) });
    const services = [control, ...serviceFactories.map((create) => create(context))];
    for (const service of services) service.attach?.(upgrades);
    return { context, services, upgrades };
  }

  private reset(seed: SeedName): void {
    // The new data gets later times than all data that clients know. Otherwise clients would take the new data for old.
    const earliest = justAfter(this.run.context.documents.lastCommit());
    this.close();
    eraseData(this.folder);
    this.faults.set([]);
    this.run = this.start(seed, earliest);
  }

  async handle(request: IncomingMessage, response: ServerResponse, url: URL): Promise<boolean> {
    for (const service of this.run.services) if (await service.handle(request, response, url)) return true;
    return false;
  }

  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    this.run.upgrades.emit('upgrade', request, socket, head);
  }

  close(): void {
    for (const service of this.run.services) service.close?.();
    closeContext(this.run.context);
  }
}
