import { createHash } from 'node:crypto';
import { accessSync, constants, existsSync, mkdirSync, realpathSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { messageOf, StartError } from './startError';

/** Makes a folder and the folders above it. Node's option `recursive` never returns where the system refuses new folders, for example below "/proc". */
function makeFolder(path: string): void {
  if (existsSync(path)) return;
  makeFolder(dirname(path));
  mkdirSync(path, { mode: 0o700 });
}

function prepareFolder(path: string): string {
  try {
    makeFolder(resolve(path));
    accessSync(path, constants.W_OK | constants.X_OK);
    return realpathSync(path);
  } catch (error) {
    throw new StartError(`The data folder "${path}" can't be written (${messageOf(error)}). Give it write permission, or name another one with DATA_DIR.`);
  }
}

const isAnswered = (address: string): Promise<boolean> =>
  new Promise((resolve) => {
    const socket = connect(address, () => {
      socket.destroy();
      resolve(true);
    });
    socket.on('error', () => resolve(false));
  });

export interface DataFolder {
  path: string;
  release(): void;
}

/**
 * Prepares the data folder and keeps a second server out of it. A server shows that it uses
 * the folder by answering on a socket, because a killed process stops answering by itself.
 */
export async function claimFolder(wanted: string): Promise<DataFolder> {
  const path = prepareFolder(wanted);
  const name = `orvanta-${createHash('sha256').update(path).digest('hex').slice(0, 16)}`;
  const address = process.platform === 'win32' ? `\\\\.\\pipe\\${name}` : join(tmpdir(), `${name}.sock`);
  if (await isAnswered(address))
    throw new StartError(`Another local server already works with the data folder "${path}". End it, or name another folder with DATA_DIR.`);
  if (process.platform !== 'win32') rmSync(address, { force: true });
  const claim = createServer((socket) => socket.destroy());
  await new Promise<void>((resolve, reject) => claim.once('error', reject).listen(address, resolve));
  claim.unref();
  return { path, release: () => claim.close() };
}
