import { mkdtempSync } from 'node:fs';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { startServer } from '../../local-server/server';
import { chromium as findChromium } from '../chromium';
import { buildWeb } from '../webBuild';
import { buildPage, passingFolder } from './buildPage';
import { median } from './page/median';
import type { Measure } from './types';

const ROUNDS = 9;

/** 1.5 Mbit/s with 150 ms: mobile data where many people share it. */
const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: 187_500, uploadThroughput: 187_500 };

/** How long nothing may be added until the screen counts as complete. */
const QUIET = 3_000;

/**
 * In the page: presses the last tab as soon as it stands there, and notes when, and when it
 * answered. On a slow line it presses the first one, which stays open, and notes the last sign
 * that comes into view.
 */
const touch = (place: number) => `
  const start = { pressed: 0, answered: 0, lastSign: 0 };
  window.start = start;
  const isSign = (element) =>
    [...element.childNodes].some(({ data }) => /\\p{Co}/u.test(data)) && element.getBoundingClientRect().top < innerHeight;
  new MutationObserver((changes) => {
    const now = performance.now();
    const added = changes.flatMap(({ addedNodes }) => [...addedNodes]).filter((node) => node instanceof Element);
    if (added.some((element) => [element, ...element.querySelectorAll('*')].some(isSign))) start.lastSign = now;
    const tab = [...document.querySelectorAll('[role=tab]')].at(${place});
    if (!tab) return;
    if (!start.pressed) {
      start.pressed = now;
      tab.click();
    }
    if (tab.ariaSelected === 'true') start.answered ||= performance.now();
  }).observe(document, { childList: true, subtree: true, attributes: true });
`;

interface Start {
  picture: number;
  answered: number;
  lastSign: number;
  kilobytes: number;
}

const readStart = (page: Page) =>
  page.evaluate<Start>(`({
    ...start,
    picture: performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? start.answered,
    kilobytes: performance.getEntriesByType('resource')
      .filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd < start.pressed)
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize / 1_000, 0),
  })`);

/** Opens an exported app in new browser profiles, up to a tab that answers touch. */
async function coldStarts(webFolder: string, isSlow = false): Promise<Start> {
  const server = await startServer({ port: 0, dataFolder: mkdtempSync(join(passingFolder, 'server-')), webFolder });
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const starts: Start[] = [];
    for (let round = 0; round < ROUNDS; round += 1) {
      const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
      await page.addInitScript(touch(isSlow ? 0 : -1));
      if (isSlow) await (await page.context().newCDPSession(page)).send('Network.emulateNetworkConditions', SLOW_LINE);
      await page.goto(server.url, { waitUntil: 'commit' });
      await page.waitForFunction('start.answered');
      if (isSlow) await page.waitForFunction(`performance.now() - Math.max(start.answered, start.lastSign) > ${QUIET}`);
      starts.push(await readStart(page));
      await page.close();
    }
    const middle = (name: keyof Start) => median(starts.map((start) => start[name]));
    return { picture: middle('picture'), answered: middle('answered'), lastSign: middle('lastSign'), kilobytes: middle('kilobytes') };
  } finally {
    await browser.close();
    await server.close();
  }
}

type Starts = Record<'application' | 'empty', Start>;
const measured = new Map<boolean, Promise<Starts>>();

/** The figures of one line come from the same starts. The floor is an empty app of the same stack. */
function measureStarts(isSlow: boolean): Promise<Starts> {
  const measure = async () => {
    const webFolder = process.env.WEB_DIR ?? 'dist';
    await buildWeb(webFolder);
    return { application: await coldStarts(webFolder, isSlow), empty: await coldStarts(await buildPage('empty'), isSlow) };
  };
  const starts = measured.get(isSlow) ?? measure();
  measured.set(isSlow, starts);
  return starts;
}

const figure =
  (what: string, unit: string, read: (start: Start) => number, isSlow = false): Measure =>
  async () => {
    const { application, empty } = await measureStarts(isSlow);
    return { what, value: read(application), unit, floor: read(empty) };
  };

export const startMeasures: Measure[] = [
  figure('Cold start to a tab that answers touch', 'ms', ({ answered }) => answered),
  figure('Script before the first screen, packed', 'kB', ({ kilobytes }) => kilobytes),
  figure('On a slow line: the first picture', 'ms', ({ picture }) => picture, true),
  figure('On a slow line: a tab that answers touch', 'ms', ({ answered }) => answered, true),
  // An empty app has none: at best they are there with its tabs.
  figure('On a slow line: the last sign of the first screen', 'ms', ({ answered, lastSign }) => Math.max(answered, lastSign), true),
];
