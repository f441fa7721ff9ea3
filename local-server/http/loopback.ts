import type { IncomingMessage } from 'node:http';

const isLoopbackAddress = (address = ''): boolean => /^(::1|(::ffff:)?127(\.\d+){3})$/.test(address);
const isLoopbackHost = (host: string): boolean => /^(localhost|.+\.localhost|127(\.\d+){3}|\[::1\])$/.test(host);

const hostOf = (address: string): string => (URL.canParse(address) ? new URL(address).hostname : '');

/**
 * Whether a request comes from this machine. The page of another site that is open in this
 * machine's browser doesn't count: the browser names the site as origin or host.
 */
export function isFromThisMachine({ socket, headers }: IncomingMessage): boolean {
  return (
    isLoopbackAddress(socket.remoteAddress) &&
    isLoopbackHost(hostOf(`http://${headers.host ?? ''}`)) &&
    (headers.origin === undefined || isLoopbackHost(hostOf(headers.origin)))
  );
}
