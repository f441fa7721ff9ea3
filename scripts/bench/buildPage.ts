import { execFileSync } from 'node:child_process';
import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { packFiles } from '../web/packFiles';

/** A folder that is deleted when the process ends. */
export const passingFolder = mkdtempSync(join(tmpdir(), 'orvanta-page-'));
process.on('exit', () => rmSync(passingFolder, { recursive: true, force: true }));

/** The folder to which `buildPage` exports the page that contains only the app's storage. */
export const pageFolder = join(passingFolder, 'page');

/** Exports a small page, whose source is in a folder beside this file. Each page is exported only once. */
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
