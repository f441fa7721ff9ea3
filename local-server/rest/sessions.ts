import { IdentityError, openSession, renewSession } from '../accounts/sessions';
import { AccountStore } from '../accounts/store';
import { DocumentError } from '../documents/errors';
import type { Call, Endpoint } from './call';

function signInAsGuest({ context }: Call) {
  const accounts = new AccountStore(context.database);
  return openSession(accounts, accounts.create('anonymous').id, context);
}

/** Clients expect these tokens at the top of the answer, and not inside `data` as in all other answers. */
export function renewTokens({ context, body }: Call) {
  try {
    const { id_token, refresh_token } = renewSession(new AccountStore(context.database), String(body.refresh_token as string), context);
    return { id_token, refresh_token };
  } catch (error) {
    throw error instanceof IdentityError ? new DocumentError('UNAUTHENTICATED', 'The session has ended.') : error;
  }
}

export const sessionEndpoints: Record<string, Endpoint> = {
  'POST /auth/guest_login': signInAsGuest,
  // The server has nothing to do: the client deletes its tokens.
  'GET /auth/logout': () => null,
  'GET /auth/get-server-timestamp': ({ context }) => context.clock.now(),
};
