/*
 * Starts a server and turns the outcome into a promise: the address to open, or a StartError that
 * says in plain words what to change.
 */
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { messageOf, StartError } from '../data/startError';

/**
 * Each text continues a sentence that begins like "Port 80 on localhost".
 */
const reasons: Record<string, string> = {
  EADDRINUSE: 'is in use. End the program that uses it, or name another port with PORT.',
  EACCES: 'is kept for the system. Name a port above 1023 with PORT.',
  EADDRNOTAVAIL: "can't be opened, as this machine has no such address. Name another one with HOST.",
  ENOTFOUND: "can't be opened, as there is no such address. Name another one with HOST.",
};

/** Opens the port and gives the address for a browser on this machine. */
export function listen(server: Server, port: number, host: string): Promise<string> {
  return new Promise((resolve, reject) => {
    if (!(Number.isInteger(port) && port >= 0 && port < 65_536)) return reject(new StartError('PORT is a whole number below 65536.'));
    // A taken port is reported as an event, not thrown by listen, so the handler must be there
    // first.
    server.once('error', (error: NodeJS.ErrnoException) => {
      reject(new StartError(`Port ${port} on ${host} ${reasons[error.code ?? ''] ?? `can't be opened (${messageOf(error)}).`}`));
    });
    server.listen(port, host, () => {
      const isHere = ['127.0.0.1', '0.0.0.0', '::', '::1'].includes(host);
      // The port is read back from the server, because port 0 lets the system choose a free one.
      resolve(`http://${isHere ? 'localhost' : host}:${(server.address() as AddressInfo).port}`);
    });
  });
}
