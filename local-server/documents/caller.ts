import type { IncomingMessage } from 'node:http';
import { readToken } from '../accounts/token';
import { isFromThisMachine } from '../http/loopback';
import { DocumentError } from './errors';

/** The sender of a request. People who haven't signed in have no account. */
export interface Caller {
  account?: string;
  /** Tests and tools on this machine may do everything. */
  owner?: boolean;
}

export function readCaller(request: IncomingMessage, authorization: string | undefined, secret: string): Caller {
  const token = /^Bearer (.+)$/.exec(authorization ?? '')?.[1];
  if (!token) return {};
  if (token === 'owner' && isFromThisMachine(request)) return { owner: true };
  const account = readToken(token, secret)?.sub;
  // This error makes the client renew its token and ask again.
  if (!account) throw new DocumentError('UNAUTHENTICATED', 'The token is not valid.');
  return { account };
}
