import { mkdtempSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { startServer } from '../../local-server/server';
import { chromium as findChromium } from '../chromium';
import { buildWeb } from '../webBuild';
import { buildPage, passingFolder } from './buildPage';
import { median } from './page/median';
import type { Measure } from './types';

const ROUNDS = 9;

/** In the page: presses the last tab as soon as it stands there, and notes when, and when it answered. */
const TOUCH = `
  const start = { pressed: 0, answered: 0 };
  window.start = start;
  new MutationObserver(() => {
    const tab = [...document.querySelectorAll('[role=tab]')].at(-1);
    if (!tab) return;
    if (!start.pressed) {
      start.pressed = performance.now();
      tab.click();
    }
    if (tab.ariaSelected === 'true') start.answered ||= performance.now();
  }).observe(document, { childList: true, subtree: true, attributes: true });
`;

/** Opens an exported application in new browser profiles, up to a tab that answers touch. */
async function coldStarts(webFolder: string) {
  const server = await startServer({ port: 0, dataFolder: mkdtempSync(join(passingFolder, 'server-')), webFolder });
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const times: number[] = [];
    let kilobytes = 0;
    for (let round = 0; round < ROUNDS; round += 1) {
      const page = await browser.newPage();
      await page.addInitScript(TOUCH);
      await page.goto(server.url);
      await page.waitForFunction('start.answered');
      const [answered, scripts] = await page.evaluate<[number, string[]]>(`[start.answered, performance.getEntriesByType('resource')
        .filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd < start.pressed).map(({ name }) => name)]`);
      times.push(answered);
      const bodies = await Promise.all(scripts.map(async (address) => Buffer.from(await (await fetch(address)).arrayBuffer())));
      kilobytes = bodies.reduce((sum, body) => sum + gzipSync(body).length / 1_000, 0);
      await page.close();
    }
    return { time: median(times), kilobytes };
  } finally {
    await browser.close();
    await server.close();
  }
}

let measured: Promise<Record<'application' | 'empty', Awaited<ReturnType<typeof coldStarts>>>> | undefined;

/** Both figures come from the same starts. The floor is an empty application of the same stack. */
function measureStarts() {
  measured ??= (async () => {
    const webFolder = process.env.WEB_DIR ?? 'dist';
    await buildWeb(webFolder);
    return { application: await coldStarts(webFolder), empty: await coldStarts(buildPage('empty')) };
  })();
  return measured;
}

export const startTime: Measure = async () => {
  const { application, empty } = await measureStarts();
  return { what: 'Cold start to a tab that answers touch', value: application.time, unit: 'ms', floor: empty.time };
};

export const scriptSize: Measure = async () => {
  const { application, empty } = await measureStarts();
  return { what: 'Script before the first screen, gzipped', value: application.kilobytes, unit: 'kB', floor: empty.kilobytes };
};
