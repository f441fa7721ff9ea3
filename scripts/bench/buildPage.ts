import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

/** A folder that is gone when the process ends. */
export const passingFolder = mkdtempSync(join(tmpdir(), 'orvanta-page-'));
process.on('exit', () => rmSync(passingFolder, { recursive: true, force: true }));

export const pageFolder = join(passingFolder, 'page');

/** Exports a page with the application's storage alone, for figures and journeys that need no screens. */
export function buildPage(): void {
  execFileSync(process.execPath, [resolve('node_modules/expo/bin/cli'), 'export', '--platform', 'web', '--output-dir', pageFolder], {
    cwd: 'scripts/bench/page',
    stdio: 'ignore',
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', NODE_ENV: 'production' },
  });
}
