import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import { Backend } from './backend';
import { claimFolder } from './data/folder';
import { allowOrigin, answerPreflight } from './http/cors';
import { sendJson, sendText } from './http/exchange';
import { listen } from './http/listen';
import { createStaticFiles } from './http/staticFiles';
import type { SeedName } from './seed/load';

export interface ServerOptions {
  /** 0 takes any free port. */
  port: number;
  host: string;
  dataFolder: string;
  /** The exported web app. */
  webFolder: string;
  /** The records with which a new data folder begins. */
  seed: SeedName;
}

export interface RunningServer {
  url: string;
  close(): Promise<void>;
}

const standard: ServerOptions = { port: 4000, host: '127.0.0.1', dataFolder: '.local', webFolder: 'dist', seed: 'demo' };

const addressOf = ({ url = '/' }: IncomingMessage): URL => new URL(`http://local${url}`);

/** Starts the whole backend on one port. */
export async function startServer(options: Partial<ServerOptions> = {}): Promise<RunningServer> {
  const { port, host, dataFolder, webFolder, seed } = { ...standard, ...options };
  const webFiles = createStaticFiles(webFolder);

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    allowOrigin(request, response);
    // Answers may hold personal data, so browsers must not keep them. Services replace this header where an answer may be kept.
    response.setHeader('Cache-Control', 'no-store');
    if (request.method === 'OPTIONS') return answerPreflight(request, response);
    const url = addressOf(request);
    const running = await backend;
    if (!url.pathname.startsWith('/local/')) {
      running.requests.add(request.method ?? '', url.pathname);
      const status = await running.faults.apply(request, url.pathname);
      if (status === 0) return;
      if (status) return sendJson(response, status, { error: { code: status, message: 'The service is disturbed.' } });
    }
    if ((await running.handle(request, response, url)) || (await webFiles.handle(request, response, url))) return;
    sendText(response, 404, 'Nothing here.');
  }

  /** A request that can't be read is the caller's fault. The error isn't logged, because its message may quote personal data. */
  function fail(response: ServerResponse, error: unknown): void {
    const isUnreadable = error instanceof SyntaxError || error instanceof URIError;
    if (!isUnreadable) console.error(error);
    if (response.headersSent) response.destroy();
    else sendText(response, isUnreadable ? 400 : 500, isUnreadable ? "The request can't be read." : 'The server failed.');
  }

  async function upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): Promise<void> {
    const running = await backend;
    const { pathname } = addressOf(request);
    running.requests.add('GET', pathname);
    const status = await running.faults.apply(request, pathname);
    if (status === undefined) running.upgrade(request, socket, head);
    else if (status) socket.destroy();
  }

  const server = createServer({ keepAliveTimeout: 75_000 }, (request, response) => {
    answer(request, response).catch((error: unknown) => {
      // When the caller has closed the connection, nothing has failed here.
      if (!request.errored) fail(response, error);
    });
  });
  server.on('upgrade', (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    upgrade(request, socket, head).catch(() => socket.destroy());
  });

  const url = await listen(server, port, host);
  const folder = claimFolder(dataFolder);
  const backend = folder.then(({ path }) => new Backend(path, seed));
  try {
    await backend;
  } catch (error) {
    server.close();
    await folder.then((claimed) => claimed.release()).catch(() => undefined);
    throw error;
  }

  return {
    url,
    close: async () => {
      const closed = new Promise((resolve) => server.close(resolve));
      (await backend).close();
      server.closeAllConnections();
      await closed;
      (await folder).release();
    },
  };
}
