import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from './chromium';
import { buildWeb } from './webBuild';

const reports = mkdtempSync(join(tmpdir(), 'orvanta-test-'));
let passed = 0;
let failed = 0;

/** Runs a tool and says whether it succeeded. The output of tools that run at the same time is shown when they end; a tool that runs alone shows it at once. */
async function run(name: string, words: string[], { env = {}, isAlone = false } = {}) {
  if (isAlone) console.log(`\n— ${name}`);
  const tool = spawn('npx', ['--no-install', ...words], { stdio: isAlone ? 'inherit' : 'pipe', env: { ...process.env, ...env } });
  const output: Buffer[] = [];
  for (const stream of [tool.stdout, tool.stderr]) stream?.on('data', (part: Buffer) => output.push(part));
  const [status] = (await once(tool, 'close')) as [number | null];
  if (!isAlone) console.log(`\n— ${name}\n${Buffer.concat(output).toString()}`);
  return status === 0;
}

/** Runs a tool that counts as one test. */
async function check(name: string, ...words: string[]) {
  if (await run(name, words)) passed += 1;
  else failed += 1;
}

/** Runs many tests and counts them. Without a readable report, the run counts as one failure. */
async function suite(name: string, words: string[], count: (report: string) => [number, number], options?: Parameters<typeof run>[2]) {
  const succeeded = await run(name, words, options);
  try {
    const [good, bad] = count(readFileSync(join(reports, `${name}.json`), 'utf8'));
    passed += good;
    // A run can fail although no test does, for instance when a file can't be loaded.
    failed += bad || (succeeded ? 0 : 1);
  } catch {
    failed += 1;
  }
}

const vitest = (project: string) =>
  suite(
    project,
    ['vitest', 'run', '--project', project, '--reporter=default', '--reporter=json', `--outputFile.json=${join(reports, `${project}.json`)}`],
    (text) => {
      const report = JSON.parse(text) as { numPassedTests: number; numFailedTests: number };
      return [report.numPassedTests, report.numFailedTests];
    },
  );

function journeys(webFolder: string) {
  const count = (text: string): [number, number] => {
    const { stats } = JSON.parse(text) as { stats: { expected: number; unexpected: number; flaky: number } };
    if (stats.flaky) console.log(`\nOnly at the second try: ${stats.flaky} of the journeys, listed above as "flaky"`);
    return [stats.expected + stats.flaky, stats.unexpected];
  };
  const env = { WEB_DIR: webFolder, PLAYWRIGHT_JSON_OUTPUT_FILE: join(reports, 'journeys.json') };
  return suite('journeys', ['playwright', 'test', '--reporter=list,json'], count, { env, isAlone: true });
}

async function main() {
  // Where the journeys have no browser and can't install one, the run ends here and not after many minutes.
  chromium();
  const webFolder = process.env.WEB_DIR ?? 'dist';
  const build = buildWeb(webFolder);
  await Promise.all([
    // Wait for the build, because both need much memory.
    build.catch(() => {}).then(() => vitest('phones')),
    check('types', 'tsc', '--noEmit'),
    check('lint and import circles', 'oxlint', '--type-aware'),
    check('format', 'oxfmt', '--check'),
    check('unused exports', 'knip'),
    check('exports that only tests use', 'knip', '--production'),
    vitest('units'),
  ]);
  await build;
  await journeys(webFolder);
  await check('measures', 'tsx', 'scripts/bench.ts', '--trial');
}

main()
  .catch((error: unknown) => {
    console.error(error instanceof Error ? error.message : error);
    failed += 1;
  })
  .finally(() => {
    rmSync(reports, { recursive: true, force: true });
    console.log(`\n${passed} passed, ${failed} failed`);
    process.exit(failed ? 1 : 0);
  });
