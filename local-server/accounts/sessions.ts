import type { ServerContext } from '../context';
import type { Account, AccountStore } from './store';
import { signToken } from './token';

/** A refused call. The message is a code that tells clients the reason. */
export class IdentityError extends Error {}

const tokenSeconds = 3600;

function identityToken({ id, provider, email, name, photo, signedInAt }: Account, secret: string): string {
  const claims = {
    sub: id,
    user_id: id,
    auth_time: Math.floor(signedInAt / 1000),
    email: email ?? undefined,
    name: name ?? undefined,
    picture: photo ?? undefined,
    firebase: { identities: {}, sign_in_provider: provider },
  };
  return signToken(claims, secret, tokenSeconds);
}

/** Signs an account in, and gives the answer that is the same for all ways of signing in. */
export function openSession(accounts: AccountStore, id: string, { secret }: ServerContext) {
  const refreshToken = accounts.startSession(id);
  const account = accounts.find(id)!;
  return {
    localId: id,
    email: account.email,
    displayName: account.name,
    idToken: identityToken(account, secret),
    refreshToken,
    expiresIn: String(tokenSeconds),
  };
}

/** A new identity token for a session that is still open. */
export function renewSession(accounts: AccountStore, refreshToken: string, { secret }: ServerContext) {
  const account = accounts.accountOfSession(refreshToken);
  if (!account) throw new IdentityError('TOKEN_EXPIRED');
  const token = identityToken(account, secret);
  return {
    id_token: token,
    access_token: token,
    refresh_token: refreshToken,
    expires_in: String(tokenSeconds),
    token_type: 'Bearer',
    user_id: account.id,
  };
}

const customTokenUse = 'custom';

/** A token that a client can exchange for a session of this account. */
export const customToken = (id: string, secret: string): string => signToken({ sub: id, use: customTokenUse }, secret);

export const isCustomToken = (claims: Record<string, unknown>): boolean => claims.use === customTokenUse;
