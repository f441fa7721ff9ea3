import type { ServiceFactory } from '../context';
import { serveConnection } from './connection';
import { RealtimeDatabase } from './database';
import { socketService } from './sockets';

/** The realtime database: the shared clock and who is present. */
export const createRealtime: ServiceFactory = (context) => {
  const database = new RealtimeDatabase(context.clock);
  return socketService('/.ws', (socket, request) => serveConnection(socket, request.headers.host ?? '', database, context));
};
