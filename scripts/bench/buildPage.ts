import { execFileSync } from 'node:child_process';
import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { packFiles } from '../web/packFiles';

/** A folder that is gone when the process ends. */
export const passingFolder = mkdtempSync(join(tmpdir(), 'orvanta-page-'));
process.on('exit', () => rmSync(passingFolder, { recursive: true, force: true }));

/** Where `buildPage` exports the page with the app's storage alone. */
export const pageFolder = join(passingFolder, 'page');

/** Exports a small page that stands in a folder beside this file, once in a run. */
export async function buildPage(name: 'page' | 'empty' = 'page'): Promise<string> {
  const folder = join(passingFolder, name);
  if (existsSync(folder)) return folder;
  execFileSync(process.execPath, [resolve('node_modules/expo/bin/cli'), 'export', '--platform', 'web', '--output-dir', folder], {
    cwd: `scripts/bench/${name}`,
    stdio: 'ignore',
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', NODE_ENV: 'production' },
  });
  await packFiles(folder);
  return folder;
}
