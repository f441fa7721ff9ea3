import { randomBytes } from 'node:crypto';
import type { ServerContext } from '../context';
import { type Caller, readCaller } from '../documents/caller';
import type { OpenConversation } from './webChannel';
import { readWrite, type WireWrite, wireError, writeResult } from './wire';

interface WriteRequest {
  /** Only the first message, which opens the stream, names the database. */
  database?: string;
  writes?: WireWrite[];
}

export function commitWrites({ documents, access }: ServerContext, caller: Caller, writes: WireWrite[]) {
  const { time, outcomes } = documents.commit(writes.map(readWrite), (changes) => access.checkWrite(caller, changes));
  return { writeResults: outcomes.map((outcome) => writeResult(outcome, time)), commitTime: time };
}

/** Each message is one batch. After a failure the client opens a new stream, so all further messages on the old stream are ignored. */
export const openWrite =
  (context: ServerContext): OpenConversation =>
  (request, authorization, send) => {
    const streamToken = randomBytes(12).toString('base64');
    let failed = false;
    return {
      receive: (message) => {
        if (failed) return;
        const { database, writes } = message as WriteRequest;
        try {
          if (database) send({ streamId: streamToken, streamToken });
          else if (writes?.length) send({ streamToken, ...commitWrites(context, readCaller(request, authorization, context.secret), writes) });
        } catch (error) {
          failed = true;
          send(wireError(error).body);
        }
      },
      close: () => undefined,
    };
  };
