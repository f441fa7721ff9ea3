/*
 * Checks that an installed web build starts without a working server, and that a newer build
 * replaces it only as a whole. The tests write tiny applications into one shared temporary folder
 * and let the browser install the service worker generated for them. `builds` is polled until an
 * install has finished, and `expectWhole` then shows that a page and its script belong to the same
 * build. Because the folder is shared, each test begins with a build of its own.
 */
import { createHash } from 'node:crypto';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { writeServiceWorker } from '../scripts/offline/writeServiceWorker';
import { expect, test } from './fixtures';

/**
 * Made while the module loads, because `test.use` needs the path before the first test runs.
 */
const webFolder = mkdtempSync(join(tmpdir(), 'orvanta-builds-'));
test.use({ webFolder, serviceWorkers: 'allow' });
test.afterAll(() => rmSync(webFolder, { recursive: true, force: true }));

/** Replaces the folder's content by a small application: a page, and a script that the page fetches when needed. Gives the script's address. */
function build(name: string): string {
  // Emptying the folders removes the script of the build before. A page of that build can then get
  // its script only from what the browser has kept.
  for (const folder of ['_expo', 'assets']) {
    rmSync(join(webFolder, folder), { recursive: true, force: true });
    mkdirSync(join(webFolder, folder), { recursive: true });
  }
  // The hash of the name gives each build its own address, so `First` and `Second` can't be
  // mistaken for each other in a cache.
  const part = `/_expo/part-${createHash('md5').update(name).digest('hex')}.js`;
  writeFileSync(join(webFolder, part), `document.querySelector('p').textContent = '${name} part';`);
  writeFileSync(
    join(webFolder, 'index.html'),
    `<h1>${name}</h1><p></p><button onclick="import('${part}')">Open</button><script>navigator.serviceWorker.register('/service-worker.js')</script>`,
  );
  writeServiceWorker(webFolder);
  return part;
}

/** The number of builds that the browser keeps; 0 while it still fetches one. */
const builds = (page: Page) =>
  page.evaluate(async () => {
    // `ready` can resolve while the worker is still activating, or while a newer one installs
    // beside it. A cache may then exist before it is full, so such moments count as 0.
    const { installing, waiting, active } = await navigator.serviceWorker.ready;
    return installing || waiting || active?.state !== 'activated' ? 0 : (await caches.keys()).length;
  });

/**
 * The heading comes from the page and the paragraph from the script that the click imports.
 * Different names, or an empty paragraph, mean that the build isn't whole.
 */
async function expectWhole(page: Page, name: string) {
  await expect(page.getByRole('heading')).toHaveText(name);
  await page.getByRole('button').click();
  await expect(page.getByRole('paragraph')).toHaveText(`${name} part`);
}

test('a new build takes over as a whole, and pages of the one before stay whole', async ({ page: old, context, operator }) => {
  build('First');
  await old.goto('/');
  await expect.poll(() => builds(old)).toBe(1);

  build('Second');
  const page = await context.newPage();
  await page.goto('/APP_TAB');
  await expect(page.getByRole('heading')).toHaveText('Second');
  // One cache for the build that the old page still uses, and one for the new build.
  await expect.poll(() => builds(page)).toBe(2);
  // The old page hasn't pressed its button before, so it imports its script only now, when the
  // folder no longer has it.
  await expectWhole(old, 'First');

  // Neither a slow server nor a failing server keeps the application from starting.
  await operator.faults([
    { match: 'APP_TAB', delayMs: 30_000, times: 1 },
    { match: 'APP_TAB', status: 503 },
  ]);
  for (let start = 0; start < 2; start += 1) {
    await page.reload();
    await expectWhole(page, 'Second');
  }
  await operator.leave();
  await page.reload();
  await expectWhole(page, 'Second');
  // The application doesn't take the place of pages that don't belong to it.
  await expect(page.goto('/portal')).rejects.toThrow('ERR_CONNECTION_REFUSED');
});

test('a new build opens when its scripts come, and never from what came in their place', async ({ page, operator }) => {
  build('Kept');
  await page.goto('/');
  await expect.poll(() => builds(page)).toBe(1);

  const part = build('New');
  const file = join(webFolder, part);
  // Kept in memory, because two of the steps below overwrite the file.
  const script = readFileSync(file);
  const broken = {
    'an answer that never comes': () => operator.faults([{ match: part, status: 0 }]),
    'an answer that is cut off': () => operator.faults([{ match: part, status: 502 }]),
    'half a file': () => writeFileSync(file, script.subarray(0, script.length / 2)),
    'a page': () => writeFileSync(file, '<h1>Not found</h1>'),
  };
  for (const [name, breakLine] of Object.entries(broken)) {
    await test.step(name, async () => {
      await breakLine();
      await page.goto('/');
      await expectWhole(page, 'Kept');
      // Ends the faults so that each step meets one kind of damage. A spoiled file stays as it is
      // until the next step or the line after the loop writes it again.
      await operator.endFaults();
    });
  }
  writeFileSync(file, script);
  // The script may take longer than the page itself.
  await operator.faults([{ match: part, delayMs: 1_200 }]);
  // A visit may still show `Kept`. The loop repeats until one shows `New`, and otherwise only the
  // time limit of the test ends it.
  do await page.goto('/');
  while ((await page.getByRole('heading').textContent()) !== 'New');
  await expectWhole(page, 'New');
});

test('a browser without room for more files still opens them', async ({ page, context, operator }) => {
  build('Full');
  // A font that nobody has needed yet.
  const font = `/assets/noto-sans.${'0'.repeat(32)}.woff2`;
  writeFileSync(join(webFolder, font), 'font'.repeat(10_000));
  await page.goto('/');
  await expect.poll(() => builds(page)).toBeGreaterThan(0);
  // A page that was loaded before its worker became active is normally not under its control.
  // After the reload its requests pass through the worker.
  await page.reload();
  // With a quota of one byte there is no room to store the font, yet the fetch below must still
  // succeed.
  await (await context.newCDPSession(page)).send('Storage.overrideQuotaForOrigin', { origin: new URL(operator.url).origin, quotaSize: 1 });
  expect(await page.evaluate(async (address) => (await fetch(address)).status, font)).toBe(200);
});
