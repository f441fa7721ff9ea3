/*
 * Speaks the wire protocol of Firebase's realtime database with one client over a WebSocket.
 * Frames are joined to whole texts and parsed; control messages ("c") are handled on the spot,
 * while each data message ("d") goes through `answerTo`, whose result returns under the request's
 * number. The `Client` object is shared with the database, which pushes changed values through it
 * and makes its farewell writes when the socket closes.
 */
import type { WebSocket } from 'ws';
import { readToken } from '../accounts/token';
import type { ServerContext } from '../context';
import type { Client, RealtimeDatabase, Write } from './database';
import { joinFrames } from './frames';
import { segments, type Json } from './tree';

/** The protocol's names: `r` is the request's number, `a` the action, and `b` the body with a path, data, a query or a token. */
interface Request {
  r: number;
  a: string;
  b: { p?: string; d?: Json; q?: object; cred?: string };
}

interface Answer {
  s: 'ok' | 'permission_denied' | 'invalid_token' | 'invalid_query';
  d?: unknown;
}

const ok: Answer = { s: 'ok', d: {} };
const denied: Answer = { s: 'permission_denied', d: 'Permission denied' };

/** The actions "m" and "om" set several children at once. Each child has its name, or the path that leads to it. */
function writesOf({ a, b }: Request): Write[] {
  const path = segments(b.p ?? '');
  const value = b.d ?? null;
  if (a !== 'm' && a !== 'om') return [{ path, value }];
  // With the path "status/u", the body {"a/b": 1} becomes one write to ["status", "u", "a", "b"].
  return Object.entries(value as Record<string, Json>).map(([name, child]) => ({ path: [...path, ...segments(name)], value: child }));
}

function answerTo(request: Request, client: Client, database: RealtimeDatabase, secret: string): Answer {
  const { a: action, b: body } = request;
  const path = body.p ?? '';
  switch (action) {
    case 'auth':
      // A token that yields no `sub` also clears the account that was signed in before.
      client.account = readToken(body.cred ?? '', secret)?.sub;
      return client.account ? { s: 'ok', d: { auth: { uid: client.account } } } : { s: 'invalid_token', d: 'The token is not valid.' };
    case 'unauth':
      client.account = undefined;
      return ok;
    case 'q':
    case 'g': {
      if (Object.keys(body.q ?? {}).length > 0) return { s: 'invalid_query', d: 'Only whole values can be read.' };
      const value = database.read(path, client);
      // Undefined means that the client may not read here. A missing value is null and counts as a
      // normal result.
      if (value === undefined) return denied;
      if (action === 'g') return { s: 'ok', d: value };
      client.listening.add(path);
      // The value goes out before the "ok", which is sent only after this function returns.
      client.push(path, value);
      return ok;
    }
    case 'n':
      client.listening.delete(path);
      return ok;
    case 'p':
    case 'm':
    case 'o':
    case 'om': {
      const writes = writesOf(request);
      // One forbidden write refuses the whole request. Farewell writes are checked here as well,
      // because `leave` makes them without another check.
      if (!database.allows(writes, client)) return denied;
      if (action === 'p' || action === 'm') database.write(writes);
      else client.farewell.push(...writes);
      return ok;
    }
    case 'oc':
      // Drops the farewell writes at this path and below it: "status/u" cancels ["status", "u",
      // "timestamp"] but keeps ["status", "v"].
      client.farewell = client.farewell.filter((write) => !segments(path).every((name, at) => name === write.path[at]));
      return ok;
    default:
      return ok;
  }
}

/** Answers one client until the connection ends. */
export function serveConnection(socket: WebSocket, host: string, database: RealtimeDatabase, { clock, secret }: ServerContext): void {
  const send = (type: 'c' | 'd', content: unknown) => socket.send(JSON.stringify({ t: type, d: content }));
  const client: Client = {
    account: undefined,
    listening: new Set(),
    farewell: [],
    push: (path, value) => send('d', { a: 'd', b: { p: segments(path).join('/'), d: value } }),
  };
  database.join(client);
  const receive = joinFrames((text) => {
    const { t: type, d: content } = JSON.parse(text) as { t: 'c'; d: { t: string } } | { t: 'd'; d: Request };
    if (type === 'd') send('d', { r: content.r, b: answerTo(content, client, database, secret) });
    else if (content.t === 'p') send('c', { t: 'o', d: {} });
  });
  socket.on('message', (frame: Buffer) => {
    try {
      receive(frame.toString());
    } catch {
      // Text that can't be parsed, or a request that throws, ends this connection alone. 1007 is
      // the WebSocket code for invalid data.
      socket.close(1007);
    }
  });
  socket.on('close', () => database.leave(client));
  // Terminating also raises "close", so the farewell writes are made after an error too.
  socket.on('error', () => socket.terminate());
  send('c', { t: 'h', d: { ts: clock.now().getTime(), v: '5', h: host, s: crypto.randomUUID() } });
}
