/*
 * Wraps a WebSocket server as a service that takes over HTTP upgrades for one path and hands each
 * connection to `serve`.
 */
import type { IncomingMessage } from 'node:http';
import { WebSocketServer, type WebSocket } from 'ws';
import type { Service } from '../context';

const longestFrame = 1024 * 1024;

/** A service that speaks over WebSockets at one path. */
export function socketService(path: string, serve: (socket: WebSocket, request: IncomingMessage) => void): Service {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: longestFrame });
  return {
    handle: () => false,
    attach: (server) => {
      server.on('upgrade', (request, socket, head) => {
        // The query is cut off before comparing, so "/push?topic=a" matches "/push".
        if (request.url?.split('?')[0] === path) sockets.handleUpgrade(request, socket, head, (connection) => serve(connection, request));
      });
    },
    close: () => {
      // Closing the `ws` server doesn't end connections that are already open.
      for (const connection of sockets.clients) connection.terminate();
      sockets.close();
    },
  };
}
