import type { IncomingMessage } from 'node:http';
import type { RequestHandler, ServerContext } from '../context';
import { sendText } from '../http/exchange';

/** Where the network sees a device: a country code and a public address. */
export interface Trace {
  loc?: string;
  ip?: string;
}

const traces = new WeakMap<ServerContext, Trace>();

/** Puts every device somewhere else; an empty trace puts them back. */
export const setTrace = (context: ServerContext, trace: Trace): void => void traces.set(context, trace);

const addressOf = (context: ServerContext, request: IncomingMessage): string =>
  traces.get(context)?.ip ?? request.socket.remoteAddress?.replace(/^::ffff:/, '') ?? '';

export const trace =
  (context: ServerContext): RequestHandler =>
  (request, response) => {
    const now = (context.clock.now().getTime() / 1000).toFixed(3);
    const lines = [`h=${request.headers.host ?? ''}`, `ip=${addressOf(context, request)}`, `ts=${now}`, `loc=${traces.get(context)?.loc ?? 'XX'}`];
    sendText(response, 200, `${lines.join('\n')}\n`);
    return true;
  };

export const address =
  (context: ServerContext): RequestHandler =>
  (request, response) => {
    sendText(response, 200, addressOf(context, request));
    return true;
  };

export const reachable: RequestHandler = (_request, response) => {
  response.writeHead(204).end();
  return true;
};
