import { StartError } from './data/startError';
import { startServer } from './server';

/** Runs the server with the settings of the environment until the program is ended. `onReady` gets its address. */
export async function runServer(onReady?: (url: string) => void): Promise<void> {
  const { PORT, HOST, DATA_DIR, WEB_DIR } = process.env;
  try {
    const server = await startServer({
      ...(PORT && { port: Number(PORT) }),
      ...(HOST && { host: HOST }),
      ...(DATA_DIR && { dataFolder: DATA_DIR }),
      ...(WEB_DIR && { webFolder: WEB_DIR }),
    });
    for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void server.close().then(() => process.exit(0)));
    onReady?.(server.url);
  } catch (error) {
    console.error(error instanceof StartError ? error.message : error);
    process.exit(1);
  }
}
