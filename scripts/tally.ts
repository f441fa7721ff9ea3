import { spawn } from 'node:child_process';
import { once } from 'node:events';

let passed = 0;
let failed = 0;

export function count(good: number, bad: number): void {
  passed += good;
  failed += bad;
}

/** Runs a tool and says whether it succeeded. The output of tools that run at the same time is shown when they end; a tool that runs alone shows it at once. */
export async function run(name: string, words: string[], { env = {}, isAlone = false } = {}): Promise<boolean> {
  if (isAlone) console.log(`\n— ${name}`);
  const tool = spawn('npx', ['--no-install', ...words], { stdio: isAlone ? 'inherit' : 'pipe', env: { ...process.env, ...env } });
  const output: Buffer[] = [];
  for (const stream of [tool.stdout, tool.stderr]) stream?.on('data', (part: Buffer) => output.push(part));
  const [status] = (await once(tool, 'close')) as [number | null];
  if (!isAlone) console.log(`\n— ${name}\n${Buffer.concat(output).toString()}`);
  return status === 0;
}

/** Runs a tool that counts as one test. */
export async function check(name: string, ...words: string[]): Promise<void> {
  if (await run(name, words)) count(1, 0);
  else count(0, 1);
}

/** Waits for all tests, and ends the process with the line that counts them. */
export async function conclude(tests: Promise<unknown>): Promise<never> {
  await tests.catch((error: unknown) => {
    console.error(error instanceof Error ? error.message : error);
    count(0, 1);
  });
  console.log(`\n${passed} passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
}
