import { createHmac, timingSafeEqual } from 'node:crypto';
import type { IncomingMessage } from 'node:http';

/** `sub` is the account's id; times are seconds since 1970. */
export interface TokenClaims {
  sub: string;
  iat: number;
  exp: number;
  [name: string]: unknown;
}

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const signature = (content: string, secret: string) => createHmac('sha256', secret).update(content).digest();

/** A JWT for one account. Its times come from the machine and not from the server's `Clock`, so that a test that sets the `Clock` signs nobody out. */
export function signToken(claims: { sub: string } & Record<string, unknown>, secret: string, seconds = 3600): string {
  const iat = Math.floor(Date.now() / 1000);
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ iat, exp: iat + seconds, ...claims })}`;
  return `${content}.${signature(content, secret).toString('base64url')}`;
}

/** The claims of a token that this server signed and that hasn't run out. */
export function readToken(text: string, secret: string): TokenClaims | undefined {
  const [header, payload, given, ...more] = text.split('.');
  if (!header || !payload || !given || more.length) return undefined;
  const expected = signature(`${header}.${payload}`, secret);
  const actual = Buffer.from(given, 'base64url');
  if (actual.length !== expected.length || !timingSafeEqual(actual, expected)) return undefined;
  const claims = JSON.parse(Buffer.from(payload, 'base64url').toString()) as TokenClaims;
  return claims.exp * 1000 > Date.now() ? claims : undefined;
}

/** The account named by an Authorization header, "Bearer …" or "Firebase …". */
function accountOfHeader(header: string | undefined, secret: string): string | undefined {
  const token = /^(?:Bearer|Firebase) (.+)$/.exec(header ?? '')?.[1];
  return token ? readToken(token, secret)?.sub : undefined;
}

export const accountOf = (request: IncomingMessage, secret: string): string | undefined => accountOfHeader(request.headers.authorization, secret);
