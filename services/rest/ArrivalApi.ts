import { openStore } from '@/platform/kv';
import { logFailure } from '@/platform/logFailure';
import { deviceStorage } from '../keyValue';
import type { Session } from '../session/current';
import { needsRenewal } from './accessToken';
import { API_ENDPOINT, pathTo } from './endpoints';
import { parseReply, request, RestError, type RestRequest } from './request';

/** The service's answer when a guest signs in. */
interface GuestSession {
  localId: string;
  idToken: string;
  refreshToken: string;
  email?: string | null;
  displayName?: string | null;
}

interface Holder {
  localId?: string;
  key?: string;
}

export interface TokenSet {
  uid: string;
  accessToken: string | null;
  refreshingToken: string | null;
}

export interface Reply<Data> {
  data?: Data | null;
}

export type RestQuery = Record<string, string | number | boolean | null | undefined>;

export interface RequestOptions {
  baseUrl?: string;
  limit?: number;
  /** The session of the person who asks. The request is sent only while they are signed in. */
  session?: Session;
}

const LIMIT = 7_000;
/** In milliseconds. Signing in and renewing a token may take longer than other requests, because nothing works without them. */
const SESSION_LIMIT = 20_000;

/** With these status codes the service says that the session has ended. With others it only can't answer now. */
const REFUSALS = [400, 401, 403];

const tokens = openStore('tokens', { secret: true });

/** Adds the query to a path. Without a query there is no "?" either, because only some systems would send it. */
function withQuery(path: string, query: RestQuery): string {
  const pairs = Object.entries(query).flatMap(([name, value]) =>
    value === undefined || value === null ? [] : `${encodeURIComponent(name)}=${encodeURIComponent(value)}`,
  );
  return pairs.length ? `${path}?${pairs.join('&')}` : path;
}

/**
 * A service with an address and a pair of tokens, which the device keeps when the app ends.
 * Every request has a time limit.
 */
export class ArrivalApi {
  /** The person for whom tokens are renewed. Without a person, tokens aren't renewed. */
  user: Holder | null = null;
  account: object | null = null;
  baseUrl: string;
  baseFileUrl: string;
  /** Called after each attempt to renew the token that the service has answered. `isRefused` says that the session has ended. */
  onRenewal: (isRefused: boolean) => void = () => {};
  private renewal?: Promise<string | false>;
  /** The last token that has arrived since the app started, and when it arrived. */
  private latest?: { token: string | null; time: number };

  constructor(
    /** The keys of this service's values on the device begin with this text. */
    private readonly prefix: string,
    private readonly standard: { baseUrl: string; baseFileUrl: string },
  ) {
    this.baseUrl = deviceStorage.getItem(`${prefix}_baseUrl`) || standard.baseUrl;
    this.baseFileUrl = deviceStorage.getItem(`${prefix}_baseFileUrl`) || standard.baseFileUrl;
  }

  // Read the tokens from the device each time, because in a browser somebody may have signed out in another tab.
  private get pair(): string {
    return tokens.getText(`${this.prefix}_refreshToken`) ?? '';
  }

  get refreshToken(): string | null {
    return this.pair.slice(this.pair.indexOf(':') + 1) || null;
  }

  /** The key of the person to whom the tokens belong. */
  get holder(): string | null {
    return this.pair.slice(0, this.pair.indexOf(':')) || null;
  }

  get accessToken(): string | null {
    return tokens.getText(`${this.prefix}_accessToken`) || null;
  }

  init(baseUrl: string | undefined, baseFileUrl: string | undefined, user: Holder | null, account: object | null): void {
    this.user = user;
    this.account = account;
    this.updateBaseUrl(baseUrl);
    this.updateBaseFileUrl(baseFileUrl);
  }

  updateBaseUrl(address = ''): void {
    this.baseUrl = address;
    deviceStorage.setItem(`${this.prefix}_baseUrl`, address);
  }

  updateBaseFileUrl(address = ''): void {
    this.baseFileUrl = address;
    deviceStorage.setItem(`${this.prefix}_baseFileUrl`, address);
  }

  updateRefreshToken({ uid, accessToken, refreshingToken }: TokenSet): void {
    tokens.set(`${this.prefix}_refreshToken`, `${uid}:${refreshingToken ?? ''}`);
    tokens.set(`${this.prefix}_accessToken`, accessToken ?? '');
    this.latest = { token: accessToken, time: Date.now() };
  }

  /** Forgets the account and its tokens. */
  clear(): void {
    this.init(this.standard.baseUrl, this.standard.baseFileUrl, null, null);
    tokens.remove(`${this.prefix}_refreshToken`);
    tokens.remove(`${this.prefix}_accessToken`);
  }

  /** Signs in a new guest. Null when the service can't be reached or refuses. */
  async signIn(): Promise<GuestSession | null> {
    let reply: Reply<GuestSession>;
    try {
      reply = parseReply(await this.send('POST', API_ENDPOINT.LOGIN_GUEST, { token: undefined, body: {}, limit: SESSION_LIMIT }));
    } catch (error) {
      logFailure('The guest could not be signed in', error);
      return null;
    }
    const { data } = reply;
    if (!data) throw new Error('The service signed nobody in');
    this.user = { localId: data.localId };
    this.updateRefreshToken({ uid: data.localId, accessToken: data.idToken, refreshingToken: data.refreshToken });
    return data;
  }

  /** Forgets the session at once, without waiting for the service's answer. */
  signOut(): void {
    const { accessToken: token, baseUrl } = this;
    this.clear();
    if (!token) return;
    this.send('GET', API_ENDPOINT.LOGOUT, { token, baseUrl }).catch((error: unknown) => logFailure('The service was not told of the sign-out', error));
  }

  /** Gives the access token. A token that expires soon, or that the service has refused, is renewed first. False when this fails. */
  async validateAndGetToken(refused?: string | null): Promise<string | false> {
    if (!this.baseUrl) throw new Error('No baseUrl');
    const { accessToken } = this;
    const cameAt = this.latest?.token === accessToken ? this.latest.time : undefined;
    if (accessToken && accessToken !== refused && !needsRenewal(accessToken, cameAt)) return accessToken;
    this.renewal ??= this.renew().finally(() => {
      this.renewal = undefined;
    });
    return this.renewal;
  }

  /** Sends the record and gives the service's answer. */
  postData<Data>(path: string, body: unknown, options?: RequestOptions): Promise<Reply<Data>> {
    return this.write('POST', path, body, options);
  }

  putData<Data>(path: string, body: unknown, options?: RequestOptions): Promise<Reply<Data>> {
    return this.write('PUT', path, body, options);
  }

  /** Reads one record by its key. Null when the answer can't be read. */
  selectData<Data>(path: string, key: string, options?: RequestOptions): Promise<Reply<Data> | null> {
    return this.read(pathTo(path, key), options);
  }

  getData<Data>(path: string, query: RestQuery = {}, options?: RequestOptions): Promise<Reply<Data> | null> {
    return this.read(withQuery(path, query), options);
  }

  private async write<Data>(method: 'POST' | 'PUT', path: string, body: unknown, options?: RequestOptions) {
    return parseReply<Reply<Data>>(await this.ask(method, path, { body, ...options }));
  }

  private async read<Data>(path: string, options?: RequestOptions) {
    const reply = await this.ask('GET', path, options);
    try {
      return parseReply<Reply<Data>>(reply);
    } catch {
      return null;
    }
  }

  private async ask(method: RestRequest['method'], path: string, options: RequestOptions & { body?: unknown } = {}): Promise<string> {
    await this.validateAndGetToken();
    const { accessToken } = this;
    try {
      return await this.sendInSession(method, path, options);
    } catch (error) {
      // The service may have refused an expired token: when the device's clock is slow, the token still seems valid.
      const isRefused = error instanceof RestError && error.status === 401;
      if (!isRefused || !(await this.validateAndGetToken(accessToken))) throw error;
      return this.sendInSession(method, path, options);
    }
  }

  /** Checks the session again, because somebody else may have signed in while the tokens were renewed, perhaps in another tab. */
  private sendInSession(method: RestRequest['method'], path: string, options: RequestOptions & { body?: unknown }) {
    const { session } = options;
    session?.check();
    if (session?.account && this.holder && this.holder !== session.account) throw new Error('Somebody else is signed in');
    return this.send(method, path, options);
  }

  private send(method: RestRequest['method'], path: string, { baseUrl = this.baseUrl, ...rest }: Partial<RestRequest> & { baseUrl?: string }) {
    return request({ method, address: baseUrl + path, token: this.accessToken, limit: LIMIT, ...rest });
  }

  private async renew(): Promise<string | false> {
    const { refreshToken, user } = this;
    if (!refreshToken || !user) return false;
    let answer: { id_token?: string; refresh_token?: string };
    try {
      const body = { refresh_token: refreshToken };
      answer = parseReply(await this.send('POST', API_ENDPOINT.REFRESH_TOKEN, { token: refreshToken, body, limit: SESSION_LIMIT }));
    } catch (error) {
      logFailure('The access token could not be renewed', error);
      const isRefused = error instanceof RestError && REFUSALS.includes(error.status);
      if (isRefused && this.refreshToken === refreshToken) this.onRenewal(true);
      return false;
    }
    // The person has signed out meanwhile, or somebody else has signed in.
    if (this.refreshToken !== refreshToken) return this.accessToken ?? false;
    if (!answer.id_token) throw new Error('The service renewed no token');
    this.updateRefreshToken({ uid: this.holder ?? '', accessToken: answer.id_token, refreshingToken: answer.refresh_token ?? refreshToken });
    this.onRenewal(false);
    return answer.id_token;
  }
}
