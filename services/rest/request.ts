import type { Lifetime } from '@/shared/utilities/Lifetime';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';

/** The service has refused a request, or has failed to answer it. */
export class RestError extends Error {
  constructor(
    readonly status: number,
    reply: string,
  ) {
    super(messageOf(reply) ?? `The service answered with status ${status}`);
    this.name = `Status ${status}`;
  }
}

function messageOf(reply: string): string | undefined {
  try {
    const { message } = parseReply<{ message?: unknown }>(reply);
    return typeof message === 'string' ? message : undefined;
  } catch {
    return undefined;
  }
}

/** Replaces the parser's error, which would quote the answer, and with it perhaps a token. */
export function parseReply<Reply>(text: string): Reply {
  try {
    return JSON.parse(text) as Reply;
  } catch {
    throw new Error('The answer of the service could not be read');
  }
}

export interface RestRequest {
  method: 'GET' | 'POST' | 'PUT';
  address: string;
  /** The token of the signed-in person; null when there is none. */
  token?: string | null;
  body?: unknown;
  /** In milliseconds: the request is cancelled when it takes longer. */
  limit: number;
  /** The request is cancelled when this session ends. */
  session?: Lifetime;
}

/** Sends a request and gives the text of the answer. No error message contains the address or the token. */
export async function request({ method, address, token, body, limit, session }: RestRequest): Promise<string> {
  const ending = new AbortController();
  const forget = session?.onEnd(() => ending.abort());
  const answer = async () => {
    const response = await fetch(address, {
      method,
      // Otherwise a browser would keep the records after the person has signed out.
      cache: 'no-store',
      headers: {
        Accept: 'application/json',
        ...(body !== undefined && { 'Content-Type': 'application/json' }),
        ...(token !== undefined && { Authorization: `Bearer ${token}` }),
      },
      body: body === undefined ? undefined : JSON.stringify(body),
      signal: ending.signal,
    });
    const text = await response.text();
    if (!response.ok) throw new RestError(response.status, text);
    return text;
  };
  try {
    return await raceTimeOut(answer(), limit);
  } finally {
    forget?.();
    ending.abort();
  }
}
