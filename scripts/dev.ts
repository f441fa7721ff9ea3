import { spawn } from 'node:child_process';
import { runServer } from '../local-server/main';

// Starts the local server and, on the next port, the app with hot reload. Only the app's address is printed, by Expo: the
// server's own address shows the app as it was last built.
const port = Number(process.env.PORT ?? 4000);
process.env.PORT = String(port);
void runServer();

const metro = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--web', '--port', String(port + 1)], {
  stdio: 'inherit',
  env: { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', EXPO_PUBLIC_SERVER_URL: `http://localhost:${port}` },
});
metro.on('exit', (code) => process.exit(code ?? 0));
// Otherwise the app's part would go on when only this process is ended.
process.on('exit', () => metro.kill());
