import { mkdtempSync } from 'node:fs';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { startServer } from '../../local-server/server';
import { chromium as findChromium } from '../chromium';
import { buildWeb } from '../webBuild';
import { buildPage, passingFolder } from './buildPage';
import { rounds } from './extent';
import { median } from './page/median';
import type { Measure } from './types';

const ROUNDS = rounds(9);

/** 1.5 Mbit/s with a latency of 150 ms, like mobile data in a place with many people. */
const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: 187_500, uploadThroughput: 187_500 };

/** In milliseconds: the screen is complete when nothing was added for so long. */
const QUIET = 3_000;

/**
 * A script for the page. It presses a tab as soon as the tab exists, and records when this was and when
 * the tab reacted. `place` is the last tab or, on a slow connection, the first one, which is open already:
 * there the script also records when the last sign has appeared.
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

/** Opens an exported app several times, each time in a new browser profile, until a tab reacts to a touch. */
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

/** Measures the starts on a connection once for all its figures. Compared with an empty app that uses the same packages. */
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
  // An empty app has no signs. At best, the signs of the real app appear together with the tabs of the empty one.
  figure('On a slow line: the last sign of the first screen', 'ms', ({ answered, lastSign }) => Math.max(answered, lastSign), true),
];
