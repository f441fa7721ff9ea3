import type { ServiceFactory } from '../context';
import { socketService } from '../realtime/sockets';
import { receivePush } from './messages';

/**
 * Push messages for apps that run in a browser: "/push?topic=a&topic=b" is a
 * WebSocket that brings each message of these topics as JSON, {"to", "data"}. An event
 * stream would be simpler, but a browser allows only six of them for all its tabs together.
 */
export const createPush: ServiceFactory = (context) =>
  socketService('/push', (socket, request) => {
    const topics = new URL(request.url ?? '', 'http://local').searchParams.getAll('topic');
    const stop = receivePush(context, (message) => {
      if (topics.includes(message.to)) socket.send(JSON.stringify(message));
    });
    socket.on('close', stop);
    socket.on('error', () => socket.terminate());
  });
