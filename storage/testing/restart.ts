import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, vi } from 'vitest';

const root = mkdtempSync(join(tmpdir(), 'restarts-'));
afterAll(() => rmSync(root, { recursive: true }));
const newFolder = () => mkdtempSync(join(root, 'run-'));

async function readFlags() {
  const { syncStorage } = await import('../syncStorage');
  return syncStorage.keys().map((key) => [key, syncStorage.getText(key) ?? syncStorage.getFlag(key) ?? ''] as const);
}

/**
 * Ends the app without warning and starts it again with what was on its disk at that moment. Import
 * the storage anew afterwards. The first call only makes the app keep its data on a disk.
 */
export async function restart(): Promise<void> {
  const folder = newFolder();
  const flags = process.env.DATABASE_FOLDER ? await readFlags() : [];
  if (process.env.DATABASE_FOLDER) (await import('@/platform/database.node')).killProcess(folder);
  vi.stubEnv('DATABASE_FOLDER', folder);
  vi.resetModules();
  const { syncStorage } = await import('../syncStorage');
  for (const [key, value] of flags) syncStorage.set(key, value);
}
