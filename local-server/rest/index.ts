import type { IncomingMessage } from 'node:http';
import type { ServerContext, ServiceFactory } from '../context';
import { type Caller, readCaller } from '../documents/caller';
import { DocumentError } from '../documents/errors';
import { sendJson } from '../http/exchange';
import { readJson } from '../http/readJson';
import { Call, type Endpoint } from './call';
import { listEndpoints } from './lists';
import { recordEndpoints } from './records';
import { referenceEndpoints } from './reference';
import { renewTokens, sessionEndpoints } from './sessions';
import { uploadEndpoint } from './upload';

const base = '/api';

/** Finds the endpoint for a path. After a name that ends in a slash, the path may go on, usually with the key of a record. */
function findEndpoint(endpoints: Record<string, Endpoint>, method: string, path: string): { endpoint: Endpoint; tail: string } | undefined {
  const request = `${method} ${path}`;
  const name = Object.keys(endpoints).find((one) => request === one || (one.endsWith('/') && request.startsWith(one)));
  return name === undefined ? undefined : { endpoint: endpoints[name]!, tail: decodeURIComponent(request.slice(name.length)) };
}

/** A client without a token sends the word "null" instead of a token. */
function callerOf(request: IncomingMessage, { secret }: ServerContext): Caller {
  const { authorization } = request.headers;
  return authorization === 'Bearer null' ? {} : readCaller(request, authorization, secret);
}

/** The service behind the mainland edition: the same records as the document database, as plain JSON. */
export const createRest: ServiceFactory = (context) => {
  const endpoints = { ...sessionEndpoints, ...referenceEndpoints, ...listEndpoints, ...recordEndpoints, 'POST /storage/upload': uploadEndpoint(context) };

  return {
    handle: async (request, response, url) => {
      if (!url.pathname.startsWith(`${base}/`)) return false;
      const path = url.pathname.slice(base.length);
      try {
        const body = request.method === 'GET' ? {} : await readJson(request);
        const origin = `http://${request.headers.host}`;
        if (path === '/auth/refresh-token') {
          sendJson(response, 200, renewTokens(new Call(context, {}, '', url.searchParams, body, origin)));
          return true;
        }
        const found = findEndpoint(endpoints, request.method ?? '', path);
        if (!found) throw new DocumentError('NOT_FOUND', 'No such endpoint.');
        const call = new Call(context, callerOf(request, context), found.tail, url.searchParams, body, origin);
        sendJson(response, 200, { data: (await found.endpoint(call)) ?? null });
      } catch (error) {
        if (!(error instanceof DocumentError)) throw error;
        sendJson(response, error.http, { code: error.status, message: error.message });
      }
      return true;
    },
  };
};
