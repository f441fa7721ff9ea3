/*
 * Tells a device how the network sees it. Both the trace and the plain address take the address
 * from one helper, so they agree after it has been steered.
 */
import type { IncomingMessage } from 'node:http';
import type { RequestHandler, ServerContext } from '../context';
import { sendText } from '../http/exchange';

const addressOf = ({ whereabouts }: ServerContext, request: IncomingMessage): string =>
  whereabouts.ip ?? request.socket.remoteAddress?.replace(/^::ffff:/, '') ?? '';

/** The device's address and country, as the network sees them, in lines of "key=value". */
export const trace =
  (context: ServerContext): RequestHandler =>
  (request, response) => {
    const now = (context.clock.now().getTime() / 1000).toFixed(3);
    const lines = [`h=${request.headers.host ?? ''}`, `ip=${addressOf(context, request)}`, `ts=${now}`, `loc=${context.whereabouts.loc}`];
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
