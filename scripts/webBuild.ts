import { execFileSync, type ExecFileSyncOptions } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { writeServiceWorker } from './offline/writeServiceWorker';

/** What the web application is made of; the local server and the tests are not. */
const SOURCES = ['app', 'assets', 'platform', 'scripts/offline', 'services', 'shared', 'storage'];
const SOURCE_FILES = ['app.config.ts', 'app.json', 'index.ts', 'metro.config.js', 'package-lock.json', 'tsconfig.json'];

function fingerprint(): string {
  const hash = createHash('sha256');
  const add = (path: string) => {
    if (!existsSync(path)) return;
    const entry = statSync(path);
    if (entry.isDirectory()) {
      for (const name of readdirSync(path).sort()) add(join(path, name));
    } else if (!path.includes('.test.')) {
      hash.update(path).update(readFileSync(path));
    }
  };
  for (const path of [...SOURCES, ...SOURCE_FILES]) add(path);
  return hash.digest('hex');
}

/** Exports the web application into `folder`, unless what stands there is of the present sources. */
export function buildWeb(folder: string) {
  const mark = join(folder, '.sources');
  const sources = fingerprint();
  if (existsSync(mark) && readFileSync(mark, 'utf8') === sources) return;
  console.log('Building the web application …');
  expo('export', '--platform', 'web', '--output-dir', folder);
  writeServiceWorker(folder);
  writeFileSync(mark, sources);
}

export const expo = (...words: string[]) => void runExpo(words, { stdio: ['ignore', 'inherit', 'inherit'] });

/** Without other options it is silent, unless it fails. */
export const runExpo = (words: string[], { env, ...options }: Omit<ExecFileSyncOptions, 'env'> & { env?: Record<string, string> } = {}) =>
  execFileSync(process.execPath, ['node_modules/expo/bin/cli', ...words], {
    stdio: 'pipe',
    ...options,
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', NODE_ENV: 'production', ...env },
  });
