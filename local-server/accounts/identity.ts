/*
 * Carries out the identity calls that the Firebase SDK makes: each operation takes the parsed
 * body, reads or changes the account store and returns the object to send back. Every successful
 * sign-in ends in `openSession`, which stores a session and signs an identity token. Calls about
 * an existing account begin with `signedInAccount`, which leads from that token back to the
 * account. A refusal is thrown as an `IdentityError` whose message is the code for the client.
 */
import type { ServerContext } from '../context';
import { enrolOfficer } from './officers';
import { IdentityError, isCustomToken, openSession } from './sessions';
import type { Account, AccountStore } from './store';
import { readToken } from './token';

type Input = Record<string, unknown>;
type Operation = (input: Input, accounts: AccountStore, context: ServerContext) => unknown;

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');
const addressOf = (input: Input): string => textOf(input.email).trim().toLowerCase();

function checkPassword(password: string): void {
  // The SDK takes the part before " : " as the code and the rest as an explanation.
  if (password.length < 6) throw new IdentityError('WEAK_PASSWORD : Password should be at least 6 characters');
}

function signedInAccount(input: Input, accounts: AccountStore, { secret }: ServerContext): Account {
  const claims = readToken(textOf(input.idToken), secret);
  if (!claims) throw new IdentityError('INVALID_ID_TOKEN');
  const account = accounts.find(claims.sub);
  if (!account) throw new IdentityError('USER_NOT_FOUND');
  // The signature alone proves too little: a token lasts an hour, but the sessions may have ended
  // before that, for example through a new password.
  if (!accounts.hasSession(account.id)) throw new IdentityError('TOKEN_EXPIRED');
  return account;
}

const signUp: Operation = async (input, accounts, context) => {
  const email = addressOf(input);
  const kind = 'identitytoolkit#SignupNewUserResponse';
  // A sign-up without an address is how the SDK asks for a guest.
  if (!email) return { kind, ...openSession(accounts, accounts.create('anonymous').id, context) };
  if (!/^[^@\s]+@[^@\s]+$/.test(email)) throw new IdentityError('INVALID_EMAIL');
  checkPassword(textOf(input.password));
  // An officer's address counts as taken even before its first use. In that case `enrolOfficer`
  // creates the officer's account here, and the sign-up is still refused.
  if (accounts.findByProvider('password', email) ?? (await enrolOfficer(accounts, email))) throw new IdentityError('EMAIL_EXISTS');
  const { id } = accounts.create('password', { providerKey: email, email });
  // The password comes before the session, since `setPassword` ends all sessions of the account
  // and would delete a new one too.
  await accounts.setPassword(id, textOf(input.password));
  return { kind, ...openSession(accounts, id, context) };
};

const signInWithPassword: Operation = async (input, accounts, context) => {
  const email = addressOf(input);
  const account = accounts.findByProvider('password', email) ?? (await enrolOfficer(accounts, email));
  if (!account) throw new IdentityError('EMAIL_NOT_FOUND');
  if (!(await accounts.hasPassword(account.id, textOf(input.password)))) throw new IdentityError('INVALID_PASSWORD');
  return { registered: true, ...openSession(accounts, account.id, context) };
};

const signInWithCustomToken: Operation = (input, accounts, context) => {
  const claims = readToken(textOf(input.token), context.secret);
  // Identity tokens are signed with the same secret, so only the `use` claim tells the two kinds
  // apart.
  if (!claims || !isCustomToken(claims)) throw new IdentityError('INVALID_CUSTOM_TOKEN');
  if (!accounts.find(claims.sub)) throw new IdentityError('USER_NOT_FOUND');
  return { isNewUser: false, ...openSession(accounts, claims.sub, context) };
};

interface Profile {
  sub?: string;
  email?: string;
  name?: string;
  given_name?: string;
  family_name?: string;
  picture?: string;
}

/** The local server asks no outside provider: the token holds, as plain JSON, the identity that a provider would confirm. */
function readProfile(token: string | null): Profile & { sub: string } {
  try {
    const profile = JSON.parse(token ?? '') as Profile;
    // A number as `sub` becomes text, so 42 and "42" name the same person. JSON `null` throws on
    // `.sub` and ends in the refusal below.
    if (profile.sub) return { ...profile, sub: String(profile.sub) };
  } catch {
    // A token that isn't JSON names nobody, so it is refused like a token without an identity.
  }
  throw new IdentityError('INVALID_IDP_RESPONSE');
}

const signInWithIdp: Operation = (input, accounts, context) => {
  // `postBody` is a form-encoded string inside the JSON body, so it needs parsing of its own.
  const post = new URLSearchParams(textOf(input.postBody));
  const providerId = post.get('providerId') ?? '';
  // The dot keeps out the store's own provider names, "password" and "anonymous".
  if (!providerId.includes('.')) throw new IdentityError('INVALID_IDP_RESPONSE');
  const profile = readProfile(post.get('id_token'));
  const known = accounts.findByProvider(providerId, profile.sub);
  // An address belongs to one account. Whoever has one with Google can't begin another with Apple.
  if (!known && providerId === 'apple.com' && profile.email && accounts.findByMail('google.com', profile.email)) {
    // This is a normal answer with status 200: no account is created and no session begins.
    return { needConfirmation: true, email: profile.email, verifiedProvider: ['google.com'] };
  }
  // A given name "Ada" without a family name gives "Ada", with no space at the end.
  const name = profile.name ?? [profile.given_name, profile.family_name].filter(Boolean).join(' ');
  const account = known ?? accounts.create(providerId, { providerKey: profile.sub, email: profile.email, name: name || null, photo: profile.picture });
  return {
    ...openSession(accounts, account.id, context),
    providerId,
    federatedId: profile.sub,
    isNewUser: !known,
    photoUrl: account.photo,
    rawUserInfo: JSON.stringify(profile),
  };
};

function describe({ id, provider, providerKey, email, name, photo, createdAt, signedInAt }: Account) {
  // `undefined` drops out of the JSON, whereas `null` would be sent.
  const person = { email: email ?? undefined, displayName: name ?? undefined, photoUrl: photo ?? undefined };
  return {
    localId: id,
    ...person,
    providerUserInfo: providerKey ? [{ providerId: provider, rawId: providerKey, federatedId: providerKey, ...person }] : [],
    createdAt: String(createdAt),
    lastLoginAt: String(signedInAt),
  };
}

const lookup: Operation = (input, accounts, context) => ({ users: [describe(signedInAccount(input, accounts, context))] });

const update: Operation = async (input, accounts, context) => {
  const { id, provider } = signedInAccount(input, accounts, context);
  const removed = Array.isArray(input.deleteAttribute) ? input.deleteAttribute : [];
  // Gives null to clear the attribute, a string to set it, and undefined to leave it alone, as
  // `AccountStore.change` expects. Deletion wins when a call asks for both.
  const changed = (value: unknown, attribute: string) => (removed.includes(attribute) ? null : typeof value === 'string' ? value : undefined);
  if (input.password !== undefined) {
    if (provider !== 'password') throw new IdentityError('OPERATION_NOT_ALLOWED');
    checkPassword(textOf(input.password));
    // This ends the caller's own session too; a client stays signed in only if it asks for new
    // tokens with `returnSecureToken`.
    await accounts.setPassword(id, textOf(input.password));
  }
  accounts.change(id, { name: changed(input.displayName, 'DISPLAY_NAME'), photo: changed(input.photoUrl, 'PHOTO_URL') });
  // The account is read again, because the one found at the start doesn't have the changes.
  return { ...describe(accounts.find(id)!), ...(input.returnSecureToken ? openSession(accounts, id, context) : {}) };
};

const remove: Operation = (input, accounts, context) => {
  accounts.remove(signedInAccount(input, accounts, context).id);
  return {};
};

/** The identity service's calls, by the names that stand in their addresses. */
export const operations = new Map<string, Operation>(
  Object.entries({ signUp, signInWithPassword, signInWithCustomToken, signInWithIdp, lookup, update, delete: remove }),
);
