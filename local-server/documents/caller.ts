import type { IncomingMessage } from 'node:http';
import { readToken } from '../accounts/token';
import { isFromThisMachine } from '../http/loopback';
import { DocumentError } from './errors';

/** Who asks. Without an account it is someone who hasn't signed in. */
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
  // With this error the client renews its token and asks again.
  if (!account) throw new DocumentError('UNAUTHENTICATED', 'The token is not valid.');
  return { account };
}
