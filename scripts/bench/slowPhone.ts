/*
 * Measures two presses in the app on a slowed processor: the wait for "Continue" after a guest
 * sign-in, and the longest blocked time while a declaration's form opens. Each round gets its own
 * server and browser profile, and walks to the screen before the press at full speed. Then
 * `pressSlowly` slows the page, installs the script from `watch` and presses. That script leaves
 * its times in `window.press`, from where they are read back, and the median of the rounds becomes
 * the figure.
 */
import { mkdtempSync } from 'node:fs';
import { join } from 'node:path';
import { chromium, type Locator, type Page } from 'playwright-core';
import { button, storeProfile } from '../../e2e/arrivalRoad';
import { signInByHand } from '../../e2e/earlierVisits';
import { Operator } from '../../e2e/fixtures';
import { startServer } from '../../local-server/server';
import { chromium as findChromium } from '../chromium';
import { buildWeb } from '../webBuild';
import { passingFolder } from './buildPage';
import { median } from './page/median';
import { rounds } from './extent';
import type { Measure } from './types';

const ROUNDS = rounds(5);
/** A cheap phone is so many times slower than this machine. */
const SLOWER = 4;

/**
 * A script for the page. It measures the time from a press until a button with this name can be pressed, and the
 * longest time in which the page reacted to no touch.
 */
const watch = (name: string) => `
  window.press = { at: 0, ready: 0, longest: 0 };
  addEventListener('click', ({ timeStamp }) => { press.at ||= timeStamp; }, true);
  new PerformanceObserver((list) => list.getEntries().forEach(({ duration }) => { press.longest = Math.max(press.longest, duration); })).observe({ type: 'longtask' });
  new MutationObserver(() => {
    const isReady = [...document.querySelectorAll('[role=button]')].some((found) => found.textContent.trim().startsWith('${name}') && found.ariaDisabled !== 'true');
    if (press.at && isReady) press.ready ||= performance.now();
  }).observe(document, { childList: true, subtree: true, attributes: true });
`;

/**
 * `name` lands between single quotes inside the script, so it must not contain one itself. It is
 * compared with the beginning of a button's text.
 */
async function pressSlowly(page: Page, target: Locator, name: string): Promise<{ took: number; longest: number }> {
  const devTools = await page.context().newCDPSession(page);
  // Wait until the former screen has finished its work.
  await page.waitForTimeout(2_000);
  // Slowed only now, so that the way to this screen doesn't take longer too.
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  // The listener must exist before the click, or `at` stays 0 and the wait below never ends.
  await page.evaluate(watch(name));
  await target.click();
  // `ready` begins as 0, which counts as false, until the awaited button is found.
  await page.waitForFunction('press.ready');
  // A long task is reported only after it has ended, so the one that drew the button may arrive
  // later than `ready`.
  await page.waitForTimeout(500);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  // Both times count from the page's start: pressed at 2,400 and ready at 3,150 gives 750 ms.
  // Without any long task, `longest` stays 0.
  return page.evaluate('({ took: press.ready - press.at, longest: press.longest })');
}

/**
 * The new data folder and profile keep a round from finding the sign-in or records of the round
 * before.
 */
async function withApplication<Result>(work: (page: Page, operator: Operator) => Promise<Result>): Promise<Result> {
  const webFolder = process.env.WEB_DIR ?? 'dist';
  await buildWeb(webFolder);
  const server = await startServer({ port: 0, dataFolder: mkdtempSync(join(passingFolder, 'server-')), webFolder });
  const browser = await chromium.launchPersistentContext(mkdtempSync(join(passingFolder, 'profile-')), {
    executablePath: findChromium(),
    baseURL: server.url,
    viewport: { width: 390, height: 844 },
  });
  try {
    return await work(await browser.newPage(), new Operator(server.url, () => server.close()));
  } finally {
    await browser.close();
    await server.close();
  }
}

async function repeat(measure: () => Promise<number>): Promise<number> {
  const values: number[] = [];
  // One round after the other, because simultaneous ones would compete for the processor. Of 700,
  // 750, 800, 900 and 2,000 the median is 800, so one outlier doesn't move the figure.
  for (let round = 0; round < ROUNDS; round += 1) values.push(await measure());
  return median(values);
}

const firstSignIn: Measure = async () => {
  const value = await repeat(() =>
    withApplication(async (page, operator) => {
      await operator.place('KH');
      await page.goto('/');
      await page.getByRole('tab', { name: 'Menu' }).click();
      await button(page, 'Sign In').click();
      return (await pressSlowly(page, button(page, 'Sign in as Guest'), 'Continue')).took;
    }),
  );
  return { what: 'On a slow phone: from the sign-in to "Continue"', value, unit: 'ms' };
};

const openForm: Measure = async () => {
  const value = await repeat(() =>
    withApplication(async (page, operator) => {
      await operator.place('KH');
      await signInByHand(page);
      await storeProfile(page, operator);
      await button(page, 'Add').click();
      await page
        .getByRole('button', { name: /^Submit e-Arrival/ })
        .last()
        .click();
      await button(page, 'Select profile').click();
      // Takes the longest blocked time, not the whole wait as the sign-in does.
      return (await pressSlowly(page, page.getByRole('button', { name: /^MARTIN CAMILLE/ }), 'Save & Next')).longest;
    }),
  );
  return { what: 'On a slow phone: the longest silence while the form of a declaration opens', value, unit: 'ms' };
};

export const slowPhoneMeasures: Measure[] = [firstSignIn, openForm];
