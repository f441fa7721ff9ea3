import { mkdtempSync } from 'node:fs';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { startServer } from '../../local-server/server';
import { writeRecords } from '../../storage/testing/writeRecords';
import { chromium as findChromium } from '../chromium';
import { buildPage, passingFolder } from './buildPage';
import { declarations } from './declarations';

interface StoragePage {
  page: Page;
  uid: string;
  serverUrl: string;
}

/** Opens only the app's storage in a new browser, signed in to a server with `count` declarations. */
export async function withStoragePage<Result>(count: number, measure: (storage: StoragePage) => Promise<Result>): Promise<Result> {
  const server = await startServer({ port: 0, dataFolder: mkdtempSync(join(passingFolder, 'server-')), webFolder: await buildPage(), seed: 'empty' });
  // Not a private window, because the browser would keep its files in another process.
  const browser = await chromium.launchPersistentContext(mkdtempSync(join(passingFolder, 'profile-')), { executablePath: findChromium() });
  try {
    const page = await browser.newPage();
    await page.goto(server.url);
    await page.waitForFunction('window.tools');
    const uid = await page.evaluate(() => tools.signIn());
    await writeRecords(server.url, 'cam_arrival_movement', declarations(count, uid));
    return await measure({ page, uid, serverUrl: server.url });
  } finally {
    await browser.close();
    await server.close();
  }
}
