import type { Page } from '@playwright/test';
import { buildPage, pageFolder } from '../scripts/bench/buildPage';
import { declarations } from '../scripts/bench/declarations';
import { writeRecords } from '../storage/testing/writeRecords';
import { expect, test } from './fixtures';

test.use({ webFolder: pageFolder });
// One after the other, so that the page is built once.
test.describe.configure({ mode: 'default' });
test.beforeAll(() => {
  test.setTimeout(180_000);
  buildPage();
});

async function open(page: Page) {
  await page.goto('/');
  await page.waitForFunction(() => 'tools' in window);
}

const count = (page: Page) => page.evaluate(async () => (await tools.CamArrivalMovementDAO.get()).length);

test('tabs share the tables, and one that closes takes nothing with it', async ({ page: first, context }) => {
  const second = await context.newPage();
  await open(first);
  await open(second);
  const heard = second.evaluate(
    () => new Promise<string>((resolve) => tools.CamArrivalMovementDAO.observe({ where: [['surname', '=', 'SOK']] }, ([row]) => row && resolve(row.key))),
  );
  await first.evaluate(() => tools.CamArrivalMovementDAO.batch([{ key: 'a', surname: 'SOK' }]));
  expect(await heard).toBe('a');

  const writing = second.evaluate(async () => {
    const keys = Array.from({ length: 300 }, (_, index) => `second ${index}`);
    await Promise.all(keys.map((key) => tools.CamArrivalMovementDAO.batch([{ key }])));
  });
  await first.close();
  await writing;
  expect(await count(second)).toBe(301);
});

test('a first synchronisation goes on wherever the page was closed', async ({ page, operator }) => {
  await open(page);
  const uid = await page.evaluate(() => tools.signIn());
  const records = declarations(2_000, uid);
  await writeRecords(operator.url, 'cam_arrival_movement', records);
  for (let cut = 0; cut < 8; cut += 1) {
    page.evaluate((owner) => tools.download(owner), uid).catch(() => {});
    await page.waitForTimeout(Math.random() * 400);
    await open(page);
    expect(await page.evaluate(() => tools.readAccount())).toBe(uid);
  }
  await page.evaluate((owner) => tools.download(owner), uid);
  expect(await count(page)).toBe(records.length);
});

test('where a browser keeps no files, the tables last as long as the page', async ({ page }) => {
  await page.addInitScript(() => {
    navigator.storage.getDirectory = () => Promise.reject(new Error('Not in this window'));
  });
  await open(page);
  await page.evaluate(() => tools.CamArrivalMovementDAO.batch([{ key: 'a' }]));
  expect(await count(page)).toBe(1);
});
