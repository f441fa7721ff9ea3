/*
 * Serves the document database over HTTP. The paths of the two streams are compared first and go
 * to their channels; other matching paths are split by callPath into database, document path and
 * call name. With a call name the body goes to answerCall, without one the HTTP method decides
 * what happens to the single document. Errors thrown on that way become protocol errors in
 * handleCall.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { ServerContext, ServiceFactory } from '../context';
import { readCaller } from '../documents/caller';
import { DocumentError } from '../documents/errors';
import { readText, sendJson } from '../http/exchange';
import { answerCall, type Place } from './calls';
import { openListen } from './listen';
import { createChannel } from './webChannel';
import { wireDocument, wireError } from './wire';
import { commitWrites, openWrite } from './write';

/**
 * "/v1/projects/p/databases/d/documents/users/u1:runQuery" gives "projects/p/databases/d",
 * "users/u1" and "runQuery". In "/documents:commit" the path is absent and later becomes "". A
 * path can't hold a colon, since that begins the call name.
 */
const callPath = /^\/v1\/(projects\/[^/]+\/databases\/[^/]+)\/documents(?:\/([^:]*))?(?::(\w+))?$/;

/** Reads, writes or deletes one document by its own address. */
async function handleDocument(context: ServerContext, request: IncomingMessage, { searchParams }: URL, { database, path }: Place): Promise<unknown> {
  const caller = readCaller(request, request.headers.authorization, context.secret);
  const name = `${database}/documents/${path}`;
  const read = () => {
    const document = context.access.read(caller, path);
    if (!document) throw new DocumentError('NOT_FOUND', `No document: ${path}`);
    return wireDocument(database, document);
  };
  switch (request.method) {
    case 'GET':
      return read();
    case 'PATCH': {
      const { fields } = JSON.parse(await readText(request)) as { fields?: never };
      const fieldPaths = searchParams.getAll('updateMask.fieldPaths');
      // No listed fields means no mask at all. An empty mask would say something else, namely that
      // no field is to be written.
      commitWrites(context, caller, [{ update: { name, fields }, updateMask: fieldPaths.length ? { fieldPaths } : undefined }]);
      // Read again after the write, so that the answer shows the document as stored. This also
      // needs the right to read it.
      return read();
    }
    case 'DELETE':
      commitWrites(context, caller, [{ delete: name }]);
      return {};
    default:
      throw new DocumentError('INVALID_ARGUMENT', `"${request.method}" is no call on a document.`);
  }
}

async function handleCall(context: ServerContext, request: IncomingMessage, response: ServerResponse, url: URL, parts: RegExpExecArray): Promise<void> {
  // Reading the body and parsing it happen inside the try as well, so broken JSON is answered
  // through wireError too.
  try {
    const place = { database: parts[1]!, path: parts[2] ?? '' };
    const method = parts[3];
    const answer = method
      ? answerCall(context, readCaller(request, request.headers.authorization, context.secret), method, place, JSON.parse(await readText(request)))
      : await handleDocument(context, request, url, place);
    sendJson(response, 200, answer);
  } catch (error) {
    const { http, body } = wireError(error);
    sendJson(response, http, body);
  }
}

/** The document database, in the protocol of the app's SDK: two streams, and calls with a single answer. */
export const createFirestore: ServiceFactory = (context) => {
  // Made once for the service, so that successive requests to a path reach the same channel, and
  // `close` can end both.
  const channels = new Map([
    ['/google.firestore.v1.Firestore/Listen/channel', createChannel(openListen(context))],
    ['/google.firestore.v1.Firestore/Write/channel', createChannel(openWrite(context))],
  ]);
  return {
    handle: async (request, response, url) => {
      const channel = channels.get(url.pathname);
      if (channel) {
        await channel.handle(request, response, url);
        return true;
      }
      const parts = callPath.exec(decodeURIComponent(url.pathname));
      if (parts) await handleCall(context, request, response, url, parts);
      return parts !== null;
    },
    close: () => {
      for (const channel of channels.values()) channel.close();
    },
  };
};
