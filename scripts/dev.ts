import { spawn } from 'node:child_process';

/** The local server, and the app with hot reload on the next port. */
const port = Number(process.env.PORT ?? 4000);
process.env.PORT = String(port);
void import('../local-server/main');

const metro = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--web', '--port', String(port + 1)], {
  stdio: 'inherit',
  env: { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', EXPO_PUBLIC_SERVER_URL: `http://localhost:${port}` },
});
metro.on('exit', (code) => process.exit(code ?? 0));
