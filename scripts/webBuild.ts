import { execFile } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { writeServiceWorker } from './offline/writeServiceWorker';
import { cutSigns, USED_SIGNS } from './web/cutSigns';
import { writeFirstPage } from './web/firstPage';
import { packFiles } from './web/packFiles';

/** The folders with the sources of the web app, without the local server and the tests. */
const SOURCES = ['app', 'assets', 'platform', 'scripts/offline', 'scripts/web', 'services', 'shared', 'storage'];
const SOURCE_FILES = ['app.config.ts', 'app.json', 'index.ts', 'metro.config.js', 'package-lock.json', 'tsconfig.json'];
/** Expo reads settings from these files, too. */
const SETTING_FILES = ['.env', '.env.local', '.env.production', '.env.production.local'];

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
  for (const path of [...SOURCES, ...SOURCE_FILES, ...SETTING_FILES]) add(path);
  // The values of these settings become part of the scripts.
  for (const name of Object.keys(process.env).sort()) if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${process.env[name]}\n`);
  return hash.digest('hex');
}

/** Exports the web app to `folder`, unless the folder already has an export of the same sources with the same settings. */
export async function buildWeb(folder: string): Promise<void> {
  const mark = join(folder, '.sources');
  const sources = fingerprint();
  if (existsSync(mark) && readFileSync(mark, 'utf8') === sources) return;
  cutSigns(SOURCES);
  await exportScripts('the web application', ['--platform', 'web', '--output-dir', folder], { USED_SIGNS });
  writeFirstPage(folder);
  writeServiceWorker(folder);
  await packFiles(folder);
  writeFileSync(mark, sources);
}

/** Exports scripts. This may take some minutes, so a dot appears every second. */
export async function exportScripts(what: string, words: string[], env?: Record<string, string>): Promise<void> {
  process.stdout.write(`Building ${what} `);
  const progress = setInterval(() => process.stdout.write('.'), 1_000);
  try {
    await runExpo(['export', ...words], { env });
  } finally {
    clearInterval(progress);
    process.stdout.write('\n');
  }
}

/** Runs Expo's command line, whose output is shown only when it fails. */
export async function runExpo(words: string[], { cwd, env }: { cwd?: string; env?: Record<string, string> } = {}): Promise<void> {
  const settings = { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', NODE_ENV: 'production', ...env };
  const run = promisify(execFile)(process.execPath, ['node_modules/expo/bin/cli', ...words], { cwd, env: settings as NodeJS.ProcessEnv, maxBuffer: Infinity });
  await run.catch(({ stdout, stderr }: { stdout: string; stderr: string }) => {
    throw new Error(`expo ${words.join(' ')} failed:\n${stdout}${stderr}`);
  });
}
