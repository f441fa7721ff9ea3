import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { checkSources } from './checkSources';
import { chromium } from './chromium';
import { check, conclude, count, run } from './tally';
import { buildWeb } from './webBuild';

const reports = mkdtempSync(join(tmpdir(), 'orvanta-test-'));

/** Runs many tests and counts them. Without a readable report, the run counts as one failure. */
async function suite(name: string, words: string[], read: (report: string) => [number, number], options?: Parameters<typeof run>[2]) {
  const succeeded = await run(name, words, options);
  try {
    const [good, bad] = read(readFileSync(join(reports, `${name}.json`), 'utf8'));
    // A run can fail although no test does, for instance when a file can't be loaded.
    count(good, bad || (succeeded ? 0 : 1));
  } catch {
    count(0, 1);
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
  const read = (text: string): [number, number] => {
    const { stats } = JSON.parse(text) as { stats: { expected: number; unexpected: number; flaky: number } };
    if (stats.flaky) console.log(`\nOnly at the second try: ${stats.flaky} of the journeys, listed above as "flaky"`);
    return [stats.expected + stats.flaky, stats.unexpected];
  };
  const env = { WEB_DIR: webFolder, PLAYWRIGHT_JSON_OUTPUT_FILE: join(reports, 'journeys.json') };
  return suite('journeys', ['playwright', 'test', '--reporter=list,json'], read, { env, isAlone: true });
}

async function main() {
  // Where the journeys have no browser and can't install one, the run ends here and not after many minutes.
  chromium();
  const webFolder = process.env.WEB_DIR ?? 'dist';
  const build = buildWeb(webFolder);
  await Promise.all([
    // Wait for the build, because both need much memory.
    build.catch(() => {}).then(() => vitest('phones')),
    checkSources(),
    vitest('units'),
  ]);
  await build;
  await journeys(webFolder);
  await check('measures', 'tsx', 'scripts/bench.ts', '--trial');
}

void conclude(main().finally(() => rmSync(reports, { recursive: true, force: true })));
