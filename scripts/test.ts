import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from './chromium';
import { buildWeb } from './webBuild';

const reports = mkdtempSync(join(tmpdir(), 'orvanta-test-'));
let passed = 0;
let failed = 0;

function run(name: string, words: string[], env: Record<string, string> = {}) {
  console.log(`\n— ${name}`);
  const { status } = spawnSync('npx', ['--no-install', ...words], { stdio: 'inherit', env: { ...process.env, ...env } });
  return status === 0;
}

/** A check that gives one verdict. */
function check(name: string, ...words: string[]) {
  if (run(name, words)) passed += 1;
  else failed += 1;
}

/** A run of many tests; without a readable report it counts as one failure. */
function suite(name: string, words: string[], env: Record<string, string>, count: (report: string) => [number, number]) {
  const succeeded = run(name, words, env);
  try {
    const [good, bad] = count(readFileSync(join(reports, `${name}.json`), 'utf8'));
    passed += good;
    // A run can fail beside its tests, for instance when a file does not load.
    failed += bad || (succeeded ? 0 : 1);
  } catch {
    failed += 1;
  }
}

check('types', 'tsc', '--noEmit');
check('lint and import circles', 'oxlint', '--type-aware');
check('format', 'oxfmt', '--check');

const units = (project: string) =>
  suite(
    project,
    ['vitest', 'run', '--project', project, '--reporter=default', '--reporter=json', `--outputFile.json=${join(reports, `${project}.json`)}`],
    {},
    (text) => {
      const report = JSON.parse(text) as { numPassedTests: number; numFailedTests: number };
      return [report.numPassedTests, report.numFailedTests];
    },
  );
units('units');
units('phones');

async function journeys() {
  const browser = chromium();
  const webFolder = process.env.WEB_DIR ?? 'dist';
  await buildWeb(webFolder);
  const env = { CHROMIUM_PATH: browser, WEB_DIR: webFolder, PLAYWRIGHT_JSON_OUTPUT_FILE: join(reports, 'journeys.json') };
  suite('journeys', ['playwright', 'test', '--reporter=list,json'], env, (text) => {
    const { stats } = JSON.parse(text) as { stats: { expected: number; unexpected: number; flaky: number } };
    if (stats.flaky) console.log(`\nOnly at the second try: ${stats.flaky} of the journeys, listed above as "flaky"`);
    return [stats.expected + stats.flaky, stats.unexpected];
  });
}

void journeys()
  .catch((error: unknown) => {
    console.error(error instanceof Error ? error.message : error);
    failed += 1;
  })
  .finally(() => {
    rmSync(reports, { recursive: true, force: true });
    console.log(`\n${passed} passed, ${failed} failed`);
    process.exit(failed ? 1 : 0);
  });
