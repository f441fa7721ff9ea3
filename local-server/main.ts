import { StartError } from './data/startError';
import { startServer } from './server';

const { PORT, HOST, DATA_DIR, WEB_DIR } = process.env;

async function main(): Promise<void> {
  const server = await startServer({
    ...(PORT && { port: Number(PORT) }),
    ...(HOST && { host: HOST }),
    ...(DATA_DIR && { dataFolder: DATA_DIR }),
    ...(WEB_DIR && { webFolder: WEB_DIR }),
  });
  console.log(`Orvanta is ready: ${server.url}`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void server.close().then(() => process.exit(0)));
}

main().catch((error: unknown) => {
  console.error(error instanceof StartError ? error.message : error);
  process.exit(1);
});
