/*
 * Drives the tourism tab in a browser: the texts and pictures of a sight with and without a
 * connection, the feed of films, and the map of sights. Each test enters through openTourism,
 * which loads the app from its root, so none relies on where another one ended. The film tests
 * read the state of the video elements through running, and nextFilm builds on it to wait for a
 * film that hasn't been seen yet. Loading and scrolling take their own time, so most states are
 * polled for instead of being read once.
 */
import type { Locator, Page } from '@playwright/test';
import { button } from './arrivalRoad';
import { expect, FOREVER, test } from './fixtures';
import { openScreen } from './openScreen';

/**
 * Without the exact match, Playwright would also accept a tab whose longer name merely contains
 * this one.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

async function openTourism(page: Page) {
  await page.goto('/');
  await tab(page, 'Tourism').click();
}

test('a sight, from the list to the way there', async ({ page, context, operator }) => {
  await openTourism(page);
  await tab(page, 'Explore').click();
  await button(page, /^Royal Palace/).click();
  await expect(page.getByRole('heading', { name: 'Royal Palace and Silver Pagoda' })).toBeVisible();
  await expect(page.getByText('More than five thousand silver tiles')).toBeVisible();
  // The wait begins before the click, because the event of the new page isn't repeated for
  // somebody who listens too late.
  const opened = context.waitForEvent('page');
  await page.getByRole('link', { name: 'Open in Maps' }).click();
  const way = await opened;
  await way.waitForLoadState();
  expect(way.url()).toBe(`${operator.url}/maps?saddr=My+Location&daddr=11.5639,104.9317`);
  await expect(way.getByRole('heading', { name: 'Royal Palace' })).toBeVisible();
  await way.close();

  // Texts that the app has fetched before are there without a connection as well.
  await button(page, 'Go Back').click();
  await context.setOffline(true);
  await button(page, /^Wat Phnom/).click();
  await expect(page.getByText('a lady called Penh')).toBeVisible();
  await expect(page.getByText('Internet Connection Required').last()).toBeVisible();

  // A picture that was never fetched comes by itself when the connection returns.
  await openScreen(page, 'DETAIL_TEMPLE', { data: { key: 'new', thumbnail: { downloadUrl: '/seed-files/wat-phnom-cover.svg?new' } } });
  // The selector compares the end of the address, so the query after the file name tells this
  // picture from the same file fetched without it.
  const cover = page.locator('img[src$="?new"]');
  await expect(cover).toHaveCount(0);
  await context.setOffline(false);
  await expect(cover).toBeVisible();
});

/** The file names of the films that are running. */
const running = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll('video')]
      .filter(({ paused, currentTime }) => !paused && currentTime > 0)
      .map(({ src }) => src.slice(src.lastIndexOf('/') + 1)),
  );

/**
 * Makes the turn, then polls until exactly one film runs and its name isn't in former. While two
 * films overlap, none has begun or the old one still runs, the poll goes on. The variable film is
 * set anew in each round, so the name returned belongs to the round that passed.
 */
async function nextFilm(page: Page, former: string[], turn: () => Promise<unknown>): Promise<string> {
  await turn();
  let film = '';
  await expect
    .poll(async () => {
      const now = await running(page);
      film = now[0] ?? '';
      return now.length === 1 && !former.includes(film);
    })
    .toBe(true);
  return film;
}

test('films run one at a time, page by page, and only while they are seen', async ({ page }) => {
  // Triples the time limit, since twelve films have to load and begin one after the other.
  test.slow();
  await openTourism(page);
  const seen: string[] = [];
  // A name is added after nextFilm has accepted it, so seen keeps the order in which the films
  // came, and a film that comes twice makes the poll time out.
  const turn = async (how: () => Promise<unknown>) => void seen.push(await nextFilm(page, seen, how));
  // The first film begins by itself, so this turn does nothing but wait for it.
  await turn(async () => {});
  // The wheel acts where the pointer is, so the pointer goes over the film first.
  await page.mouse.move(200, 300);
  await turn(() => page.mouse.wheel(0, 100));
  // Twelve films are more than the app fetches at once.
  while (seen.length < 12) await turn(() => page.keyboard.press('ArrowDown'));
  // One step back from the twelfth film leads to the eleventh. Nothing is added to the list on the
  // way back, so that film is seen.at(-2) from here on.
  await page.keyboard.press('ArrowUp');
  await expect.poll(() => running(page)).toEqual([seen.at(-2)]);

  await page.mouse.click(200, 300);
  await expect.poll(() => running(page)).toEqual([]);
  await page.mouse.click(200, 300);
  await expect.poll(() => running(page)).toEqual([seen.at(-2)]);
  await tab(page, 'Explore').click();
  await expect.poll(() => running(page)).toEqual([]);
  await tab(page, 'Home').click();
  await tab(page, 'Tourism').click();
  await tab(page, 'Videos').click();
  await expect.poll(() => running(page)).toEqual([seen.at(-2)]);
  await tab(page, 'Home').click();
  await expect.poll(() => running(page)).toEqual([]);
});

test('films begin quietly, and are heard once somebody wants to', async ({ page }) => {
  const heard = () => page.evaluate(() => [...document.querySelectorAll('video')].filter(({ paused, muted }) => !paused && !muted).length);
  await openTourism(page);
  await expect.poll(async () => (await running(page)).length).toBe(1);
  // Read once instead of polled: a film that began loud and was muted a moment later would pass a
  // poll.
  expect(await heard()).toBe(0);
  await button(page, 'Unmute').first().click();
  await expect.poll(heard).toBe(1);

  // This loads the whole app again, so the wish to hear the films has to outlast the page.
  await openTourism(page);
  await expect.poll(heard).toBe(1);
});

test.describe('with a finger', () => {
  test.use({ hasTouch: true });

  test('a strong flick leads one film on, and who pulls the first one down gets others', async ({ page, context }) => {
    await openTourism(page);
    await expect.poll(async () => (await running(page)).length).toBe(1);
    // Playwright's own touchscreen knows taps but no drags, so the touches go through the Chrome
    // DevTools Protocol. That needs a Chromium browser.
    const finger = await context.newCDPSession(page);
    const swipe = async (from: number, way: number) => {
      // The events are stamped 10 ms apart, however long the calls really take. From the start to
      // the fifth move that makes 50 ms, so 600 pixels count as a quick flick.
      let timestamp = Date.now() / 1000;
      const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
        finger.send('Input.dispatchTouchEvent', { type, timestamp: (timestamp += 0.01), touchPoints: y === undefined ? [] : [{ x: 150, y }] });
      await touch('touchStart', from);
      // For a start at 740 and a way of -600 the finger passes 620, 500, 380, 260 and 140.
      for (const share of [0.2, 0.4, 0.6, 0.8, 1]) await touch('touchMove', from + way * share);
      await touch('touchEnd');
    };
    const films = () => page.evaluate(() => [...document.querySelectorAll('video')].map(({ src }) => src));
    // The top of the first video is 0 while that film fills the screen, and minus one screen
    // height after the feed has moved on by exactly one film.
    const place = () => page.evaluate(() => document.querySelector('video')?.getBoundingClientRect().top ?? 0);
    const height = page.viewportSize()!.height;

    const first = await running(page);
    await swipe(740, -600);
    await expect.poll(place).toBe(-height);
    await swipe(140, 600);
    await expect.poll(place).toBe(0);
    await expect.poll(() => running(page)).toEqual(first);

    const before = await films();
    // The new order of the films may by chance be the old one.
    await expect(async () => {
      // Each round pulls the first film down again and gives the list three seconds to change
      // before toPass starts another round.
      await swipe(200, 300);
      await expect.poll(films, { timeout: 3000 }).not.toEqual(before);
    }).toPass();
  });
});

test.describe('on the map', () => {
  const ALONE_ON_ITS_CLIFF = { latitude: 14.3906, longitude: 104.6803 };
  test.use({ geolocation: ALONE_ON_ITS_CLIFF, permissions: ['geolocation'] });

  test('an answer about sights that were left long ago changes nothing', async ({ page, operator }) => {
    // The number is the southern edge of the area for which the map asks when it opens.
    await operator.faults([{ method: 'QUERY', match: '13.369', delayMs: FOREVER }]);
    await openTourism(page);
    await tab(page, 'Maps').click();
    const sights = page.getByRole('region', { name: 'Tourist Sights' }).getByRole('button', { name: /Tour:/ });
    await expect(sights.first()).toHaveText(/^Zezode Wat/);
    await button(page, 'My position').click();
    // Given a list, toHaveText also compares the number of elements, so no sight of the former
    // area may remain beside this one.
    await expect(sights).toHaveText([/^Preah Vihear/]);
    await operator.endFaults();
    // Nothing visible marks a late answer that is ignored, so a fixed wait gives it time to arrive
    // before the list is compared again.
    await page.waitForTimeout(2_000);
    await expect(sights).toHaveText([/^Preah Vihear/]);
  });

  test('whoever asks for their position from abroad sees the sights of the capital', async ({ page, context }) => {
    // Replaces the position that the group has set, while the permission to read it stays.
    await context.setGeolocation({ latitude: 48.85, longitude: 2.35 });
    await openTourism(page);
    await tab(page, 'Maps').click();
    await button(page, 'My position').click();
    await expect(page.getByText('You are outside Doreduru.')).toBeVisible();
    await button(page, 'OK').click();
    await expect(page.getByRole('region', { name: 'Tourist Sights' }).getByRole('button', { name: /Tour:/ }).first()).toHaveText(/^Central Market/);
  });
});

test('when a tablet is turned, the line stays under the chosen title', async ({ page }) => {
  await page.setViewportSize({ width: 820, height: 1180 });
  await openTourism(page);
  await tab(page, 'Explore').click();
  await page.setViewportSize({ width: 1180, height: 820 });
  const leftOf = async (element: Locator) => Math.round((await element.boundingBox())!.x);
  // The line has neither a role nor a name of its own, so it is found as the child of the tab list
  // that isn't a tab. The filter picks the right list if the page has several.
  const line = page
    .getByRole('tablist')
    .filter({ has: tab(page, 'Explore') })
    .locator('> :not([role="tab"])');
  await expect.poll(() => leftOf(line)).toBe(await leftOf(tab(page, 'Explore')));
});
