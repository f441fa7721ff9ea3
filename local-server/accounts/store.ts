/*
 * Keeps accounts and their sessions in two SQLite tables, which it creates when they are absent. A
 * session is one row in `account_renewals`: `startSession` adds it and hands out its token,
 * `accountOfSession` leads from the token to the account, and a new password deletes the account's
 * rows. Look-ups that return an account go through `first`, which gives undefined when no row
 * matches.
 */
import { createHash, randomBytes, randomUUID, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import type { Database } from 'node-sqlite3-wasm';

export interface Account {
  id: string;
  /** How the account signs in: "anonymous", "password", or the name of an outside provider. */
  provider: string;
  /** The mail address of an account with a password, or the outside provider's identifier of the person; null for guests. */
  providerKey: string | null;
  /**
   * Not unique: a password account and a Google account may have the same address.
   */
  email: string | null;
  name: string | null;
  photo: string | null;
  createdAt: number;
  /**
   * Milliseconds, set anew by each `startSession` but not by a token renewal.
   */
  signedInAt: number;
}

/**
 * `scrypt` has several overloads; the type arguments choose the one without options.
 */
const derive = promisify<string, Buffer, number, Buffer>(scrypt);

async function hashPassword(password: string, salt = randomBytes(16)): Promise<string> {
  // Salt and hash are joined by a colon, which base64 never contains: 24 characters, the colon and
  // 44 characters.
  return `${salt.toString('base64')}:${(await derive(password, salt, 32)).toString('base64')}`;
}

/**
 * No salt here: a session is found by the digest of its token, so equal tokens must give equal
 * digests.
 */
const digest = (token: string): string => createHash('sha256').update(token).digest('base64');

/**
 * The aliases match the fields of `Account`. The password hash is left out, so no account object
 * carries it.
 */
const columns = 'id, provider, provider_key AS providerKey, email, name, photo, created_at AS createdAt, signed_in_at AS signedInAt';

/** The server's accounts. Passwords and renewal tokens are kept as hashes only. */
export class AccountStore {
  constructor(private readonly database: Database) {
    // SQLite treats nulls as distinct in a UNIQUE constraint, so any number of guests can have a
    // null `provider_key`.
    database.exec(`
      CREATE TABLE IF NOT EXISTS accounts (
        id TEXT PRIMARY KEY, provider TEXT NOT NULL, provider_key TEXT, password TEXT, email TEXT, name TEXT, photo TEXT,
        created_at INTEGER NOT NULL, signed_in_at INTEGER NOT NULL, UNIQUE (provider, provider_key)
      );
      CREATE TABLE IF NOT EXISTS account_renewals (
        token TEXT PRIMARY KEY, account TEXT NOT NULL REFERENCES accounts (id) ON DELETE CASCADE
      );
    `);
  }

  find(id: string): Account | undefined {
    return this.first('id = ?', [id]);
  }

  findByProvider(provider: string, key: string): Account | undefined {
    return this.first('provider = ? AND provider_key = ?', [provider, key]);
  }

  findByMail(provider: string, email: string): Account | undefined {
    return this.first('provider = ? AND email = ? COLLATE NOCASE', [provider, email]);
  }

  create(provider: string, details: Partial<Omit<Account, 'provider'>> = {}): Account {
    const { id = randomUUID(), providerKey = null, email = null, name = null, photo = null } = details;
    const now = Date.now();
    this.database.run('INSERT INTO accounts (id, provider, provider_key, email, name, photo, created_at, signed_in_at) VALUES (?, ?, ?, ?, ?, ?, ?, ?)', [
      id,
      provider,
      providerKey,
      email,
      name,
      photo,
      now,
      now,
    ]);
    return this.find(id)!;
  }

  change(id: string, { name, photo }: { name?: string | null; photo?: string | null }): void {
    // Null clears a field; undefined leaves it as it is.
    if (name !== undefined) this.database.run('UPDATE accounts SET name = ? WHERE id = ?', [name, id]);
    if (photo !== undefined) this.database.run('UPDATE accounts SET photo = ? WHERE id = ?', [photo, id]);
  }

  remove(id: string): void {
    this.database.run('DELETE FROM accounts WHERE id = ?', [id]);
  }

  /** Also ends all sessions of the account, because a stranger may have used the former password. */
  async setPassword(id: string, password: string): Promise<void> {
    // The slow hashing comes first, so that nothing else can run between storing the password and
    // ending the sessions.
    const hash = await hashPassword(password);
    this.database.run('UPDATE accounts SET password = ? WHERE id = ?', [hash, id]);
    this.endSessions(id);
  }

  endSessions(id: string): void {
    this.database.run('DELETE FROM account_renewals WHERE account = ?', [id]);
  }

  async hasPassword(id: string, password: string): Promise<boolean> {
    // The id must belong to an existing account, because the row is taken apart at once.
    const { password: stored } = this.database.get('SELECT password FROM accounts WHERE id = ?', [id]) as { password: string | null };
    if (!stored) return false;
    const given = await hashPassword(password, Buffer.from(stored.split(':')[0]!, 'base64'));
    // `timingSafeEqual` throws on unequal lengths, but both texts have the same fixed format.
    return timingSafeEqual(Buffer.from(given), Buffer.from(stored));
  }

  /** Gives a token with which the account gets new identity tokens until the session ends. */
  startSession(id: string): string {
    const token = randomBytes(32).toString('base64url');
    this.database.run('INSERT INTO account_renewals VALUES (?, ?)', [digest(token), id]);
    // `openSession` reads the account after this, so that `auth_time` in its token is the time of
    // this sign-in.
    this.database.run('UPDATE accounts SET signed_in_at = ? WHERE id = ?', [Date.now(), id]);
    return token;
  }

  hasSession(id: string): boolean {
    return Boolean(this.database.get('SELECT 1 FROM account_renewals WHERE account = ?', [id]));
  }

  accountOfSession(token: string): Account | undefined {
    return this.first('id = (SELECT account FROM account_renewals WHERE token = ?)', [digest(token)]);
  }

  /**
   * `condition` becomes part of the SQL text, so it must be a constant from this class; outside
   * values belong in `values`.
   */
  private first(condition: string, values: string[]): Account | undefined {
    return (this.database.get(`SELECT ${columns} FROM accounts WHERE ${condition}`, values) as Account | null) ?? undefined;
  }
}
