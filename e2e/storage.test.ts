/*
 * Checks the app's local tables in a real browser, on a page built for this purpose that offers
 * the storage code as `tools`. The tests write, read and observe records from one or more tabs,
 * and disturb this by closing tabs, reloading, locking files, shrinking the quota or aborting a
 * script. Some look past the tables into the browser's private files to see what is really kept
 * there. The page is built once before the first test, and open() has to come before any use of
 * `tools`.
 */
import type { Page } from '@playwright/test';
import { buildPage, pageFolder } from '../scripts/bench/buildPage';
import { declarations } from '../scripts/bench/declarations';
import { writeRecords } from '../storage/testing/writeRecords';
import { expect, test } from './fixtures';

test.use({ webFolder: pageFolder });
// The tests run one after the other, so that the page is built only once.
test.describe.configure({ mode: 'default' });
test.beforeAll(async () => {
  // Inside this hook the limit applies to the hook itself, so a slow build doesn't fail under the
  // usual limit.
  test.setTimeout(180_000);
  await buildPage();
});

async function open(page: Page) {
  await page.goto('/');
  // The page's script sets `tools` some time after the load, and every later call in the page
  // needs it.
  await page.waitForFunction(() => 'tools' in window);
}

const count = (page: Page) => page.evaluate(async () => (await tools.CamArrivalMovementDAO.get()).length);

test('tabs share the tables, and one that closes takes nothing with it', async ({ page: first, context }) => {
  const second = await context.newPage();
  await open(first);
  await open(second);
  // The observer may first be told of an empty result. `row &&` passes over that, and the promise
  // resolves only when the other tab's record arrives.
  const heard = second.evaluate(
    () => new Promise<string>((resolve) => tools.CamArrivalMovementDAO.observe({ where: [['surname', '=', 'SOK']] }, ([row]) => row && resolve(row.key))),
  );
  await first.evaluate(() => tools.CamArrivalMovementDAO.batch([{ key: 'a', surname: 'SOK' }]));
  expect(await heard).toBe('a');

  const writing = second.evaluate(async () => {
    const keys = Array.from({ length: 300 }, (_, index) => `second ${index}`);
    await Promise.all(keys.map((key) => tools.CamArrivalMovementDAO.batch([{ key }])));
  });
  // The first tab closes while the second one's 300 writes are under way. None may be lost, and
  // with the record "a" there are 301.
  await first.close();
  await writing;
  expect(await count(second)).toBe(301);
});

test('a record that goes from one list to another is never seen in both, or in none', async ({ page }) => {
  await open(page);
  const seen = await page.evaluate(async () => {
    const lists = ['', ''];
    const pictures = new Set<string>();
    const pause = () => new Promise((resolve) => setTimeout(resolve, 100));
    // After the wanted picture has come, one more pause leaves time for a wrong one to follow and
    // be noted.
    const shows = async (picture: string) => {
      while (lists.join('|') !== picture) await pause();
      await pause();
    };
    const submit = (key: number) => tools.CamArrivalMovementDAO.merge([{ key: 'a', status: { key }, updated_at: new Date(key) }]);
    await submit(0);
    [0, 1].forEach((status, index) =>
      tools.CamArrivalMovementDAO.observe({ where: [['status_key', '=', status]] }, (rows) => {
        lists[index] = rows.map(({ key }) => key).join();
        // The timer lets both observers hear of a change before the picture is taken. When "a"
        // moves, the lists may pass through "|" for an instant between the two calls, and that
        // doesn't count.
        setTimeout(() => pictures.add(lists.join('|')));
      }),
    );
    await shows('a|');
    // The pictures from before the record arrived, such as two empty lists, aren't part of the
    // question.
    pictures.clear();
    for (const status of [1, 0, 1]) {
      await submit(status);
      await shows(status ? '|a' : 'a|');
    }
    return [...pictures];
  });
  expect(seen.toSorted()).toEqual(['a|', '|a']);
});

/** Keeps one of the database's files open from another page, as a tab does that is about to close. */
const holdFile = (page: Page) =>
  page.evaluate(async () => {
    // The file may still be in use, so the worker tries again every 20 ms. It stops at the first
    // file it gets, and keeps the handle in `self` so that it stays open.
    const script = `(async () => {
      const folder = await (await navigator.storage.getDirectory()).getDirectoryHandle('expo-sqlite');
      for await (const file of folder.values()) {
        for (;;) {
          try {
            self.held = await file.createSyncAccessHandle();
            return postMessage('held');
          } catch {
            await new Promise((resolve) => setTimeout(resolve, 20));
          }
        }
      }
    })()`;
    // Browsers offer createSyncAccessHandle() only in dedicated workers. The handle locks its file
    // against others until it is closed or the worker ends.
    const worker = new Worker(URL.createObjectURL(new Blob([script])));
    await new Promise((resolve) => worker.addEventListener('message', resolve));
  });

test('a tab that takes over waits until the former one has let go of all files', async ({ page, context }) => {
  await open(page);
  await page.evaluate(() => tools.CamArrivalMovementDAO.batch([{ key: 'a' }]));
  // This leaves the page with the tables but stays on the same origin, whose files the other tab
  // can then reach.
  await page.goto('/cdn-cgi/trace');
  const former = await context.newPage();
  await former.goto('/cdn-cgi/trace');
  await holdFile(former);
  await open(page);
  // The count is started while the file is locked and must wait. It may neither fail nor report an
  // empty table.
  const counting = count(page);
  await page.waitForTimeout(500);
  await former.close();
  expect(await counting).toBe(1);
});

test('a first synchronisation goes on wherever the page was closed', async ({ page, operator }) => {
  await open(page);
  const uid = await page.evaluate(() => tools.signIn());
  const records = declarations(2_000, uid);
  await writeRecords(operator.url, 'cam_arrival_movement', records);
  for (let cut = 0; cut < 8; cut += 1) {
    // The reload below cuts this call off, so its failure is expected and ignored. The random
    // pause moves the cut to another point of the download each time.
    page.evaluate((owner) => tools.download(owner), uid).catch(() => {});
    await page.waitForTimeout(Math.random() * 400);
    await open(page);
    expect(await page.evaluate(() => tools.readAccount())).toBe(uid);
  }
  await page.evaluate((owner) => tools.download(owner), uid);
  // The equal number shows that the cut attempts left neither gaps nor duplicates.
  expect(await count(page)).toBe(records.length);
});

/** How often a text stands in the files that the browser keeps for the page. */
const traces = (page: Page, text: string) =>
  page.evaluate(async (wanted) => {
    async function* filesOf(folder: FileSystemDirectoryHandle): AsyncGenerator<File> {
      for await (const entry of folder.values()) {
        if (entry.kind === 'file') yield (entry as FileSystemFileHandle).getFile();
        else yield* filesOf(entry as FileSystemDirectoryHandle);
      }
    }
    let count = 0;
    // This decoder makes one character of every byte, so binary files can be searched as well.
    // Splitting gives one part more than there are hits: "aXbX" has three parts around two.
    for await (const file of filesOf(await navigator.storage.getDirectory()))
      count += new TextDecoder('latin1').decode(await file.arrayBuffer()).split(wanted).length - 1;
    return count;
  }, text);

test('nothing of somebody who has signed out stays in the files', async ({ page }) => {
  await open(page);
  await page.evaluate(async () => {
    await tools.belongTo('first');
    // The surnames grow from 0 to 7,800 characters, so the records take up very different amounts
    // of room. Thirty of the forty are then written a second time.
    const family = Array.from({ length: 40 }, (_, index) => ({
      key: `${index}`,
      passportNumber: 'N7654321',
      keywords: ['N7654321'],
      surname: 'X'.repeat(index * 200),
    }));
    await tools.CamArrivalMovementDAO.batch(family);
    await tools.CamArrivalMovementDAO.batch(family.slice(10));
  });
  // Without this check a search that finds nothing at all would also pass the last line.
  expect(await traces(page, 'N7654321')).toBeGreaterThan(40);
  await page.evaluate(() => tools.belongTo(''));
  expect(await traces(page, 'N7654321')).toBe(0);
});

test('a device without room still learns what was submitted', async ({ page, baseURL }) => {
  const devTools = await page.context().newCDPSession(page);
  // Without a number the browser goes back to its usual quota.
  const grant = (quotaSize?: number) => devTools.send('Storage.overrideQuotaForOrigin', { origin: new URL(baseURL!).origin, quotaSize });
  const submit = (status: number) => page.evaluate((key) => tools.CamArrivalMovementDAO.merge([{ key: 'a', status: { key } }]), status);
  const status = () => page.evaluate(async () => (await tools.CamArrivalMovementDAO.get({ where: [['key', '=', 'a']] }))[0]?.status_key);
  const isFull = () => page.evaluate(() => tools.useRoomStore.getState().isFull);
  const fill = () =>
    page.evaluate(() => tools.CamArrivalMovementDAO.batch(Array.from({ length: 2_000 }, (_, index) => ({ key: `${index}`, surname: 'X'.repeat(500) }))));

  await open(page);
  // The reserve has to be set aside while there is still room.
  await page.evaluate(() => tools.keepReserve());
  await submit(2);
  await grant(1_000);
  await expect(fill()).rejects.toThrow();
  await open(page);
  await submit(4);
  expect([await status(), await isFull()]).toEqual([4, true]);
  // Another load shows that the status was kept on the device and not just in the page's memory.
  await open(page);
  expect(await status()).toBe(4);

  await grant();
  await page.evaluate(() => tools.keepReserve());
  await fill();
  // The 2,000 records and "a" make 2,001.
  expect([await count(page), await isFull()]).toEqual([2_001, false]);
});

test('where a browser keeps no files, or has no room from the start, the tables last as long as the page', async ({ page, context, baseURL }) => {
  const expectTables = async (where: Page) => {
    await open(where);
    await where.evaluate(() => tools.CamArrivalMovementDAO.batch([{ key: 'a' }]));
    expect(await count(where)).toBe(1);
  };
  const devTools = await context.newCDPSession(page);
  await devTools.send('Storage.overrideQuotaForOrigin', { origin: new URL(baseURL!).origin, quotaSize: 1_000 });
  await expectTables(page);
  // The script takes effect when expectTables() loads the page again.
  await page.addInitScript(() => {
    navigator.storage.getDirectory = () => Promise.reject(new Error('Not in this window'));
  });
  await expectTables(page);
});

test('the tables open as soon as their script comes, also where the line was cut', async ({ page }) => {
  // Only the first request fails, so the tables can open only if the script is asked for again.
  await page.route('**/databaseWorker*', (route) => route.abort(), { times: 1 });
  await open(page);
  await page.evaluate(() => tools.CamArrivalMovementDAO.batch([{ key: 'a' }]));
  expect(await count(page)).toBe(1);
});
