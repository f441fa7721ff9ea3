/*
 * Runs the development script as a program of its own, opens the app that it serves, and stops it
 * again whatever the outcome.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';
import { expect, test } from './fixtures';

test('the app with hot reload shows its first screen', async ({ page }, { outputDir }) => {
  // Two ports that follow each other, below those that the system gives to others.
  const port = 10_000 + (process.pid % 10_000) * 2;
  // Process 12345 would get port 14690, and the browser opens the one after it, 14691.
  const program = spawn(process.execPath, ['--import', 'tsx', 'scripts/dev.ts'], {
    env: { ...process.env, PORT: String(port), DATA_DIR: join(outputDir, 'data') },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  try {
    await expect(() => fetch(`http://localhost:${port + 1}`)).toPass();
    await page.goto(`http://localhost:${port + 1}`, { timeout: 0 });
    await expect(page.getByRole('tab', { name: 'Menu' })).toBeVisible({ timeout: 0 });
  } finally {
    program.kill();
    await once(program, 'close');
  }
});
