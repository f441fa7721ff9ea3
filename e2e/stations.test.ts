/*
 * Checks the map of emergency stations from the menu to the phone call, for devices that are near
 * a station, far from all, abroad, offline, or without a position. The browser's geolocation is
 * set for the whole file and overridden in the groups that need another place. Where the moment
 * matters, the tests hold something back, such as the position, the map's script or the server's
 * answer, and let it go later. Calls are observed through an event of the page, so nothing is
 * really dialled.
 */
import type { Page } from '@playwright/test';
import { button } from './arrivalRoad';
import { expect, FOREVER, test } from './fixtures';
import { stationsAround } from './manyStations';
import { openScreen } from './openScreen';

const SIEM_REAP = { latitude: 13.3645, longitude: 103.8535 };
test.use({ geolocation: SIEM_REAP, permissions: ['geolocation'] });

/**
 * Each test starts from the menu, because the link to the map is there.
 */
const begin = async (page: Page) => {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Menu' }).click();
};
const openMap = (page: Page) => page.getByRole('link', { name: 'Emergency services' }).click();
const list = (page: Page) => page.getByRole('region', { name: 'Emergency services' });

/** The number that the device dials next. */
const dialled = (page: Page) =>
  page.evaluate(() => new Promise((resolve) => addEventListener('device:links', (event) => resolve((event as CustomEvent).detail), { once: true })));

test('three touches from the menu lead to the nearest police station, its way, and an officer on the phone', async ({ page }) => {
  await begin(page);
  await openMap(page);
  await expect(page.locator('.leaflet-tile-loaded[src*="/ground/"]').first()).toBeVisible();
  await button(page, 'Directions to the nearest station').click();
  const station = page.getByRole('region', { name: /Svay Dangkum|Svay Dankum/ });
  await expect(station).toBeVisible();
  // The event isn't repeated, so the listener has to be in place before the click. That is why the
  // promise is kept here and awaited only afterwards.
  const call = dialled(page);
  await station.getByRole('link', { name: /Station chief/ }).click();
  expect(await call).toMatch(/^tel:020200\d+$/);
  await expect(page.locator('.leaflet-overlay-pane path')).toBeVisible();

  await station.getByRole('button', { name: 'Cancel' }).click();
  await expect(list(page).getByText('Siem Reap', { exact: true })).toBeVisible();
});

test.describe('on the smallest phone', () => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('the keys alone find the nearest station, whose first number is seen at once and called by Enter', async ({ page }) => {
    await begin(page);
    const link = page.getByRole('link', { name: 'Emergency services' });
    // The link gets the focus and then Enter. A click would not show that the keys are enough.
    await link.focus();
    await page.keyboard.press('Enter');
    await button(page, 'Directions to the nearest station').press('Enter');
    const chief = page.getByRole('link', { name: /Station chief.*020 200/ });
    // A ratio of 1 means that the whole link lies within the 320 by 568 pixels, without scrolling.
    await expect(chief).toBeInViewport({ ratio: 1 });
    // Screen readers read out the title, so it names the station.
    await expect(page).toHaveTitle(/^Police Station.*Svay/);
    const call = dialled(page);
    await chief.press('Enter');
    expect(await call).toMatch(/^tel:020200\d+$/);
  });
});

test('without a connection the stations and officers seen before are there, and can be found', async ({ page, context }) => {
  await begin(page);
  await openMap(page);
  // The upper edge is pressed, because the middle of the card has the numbers to call.
  const openFirst = () =>
    list(page)
      .getByRole('button', { name: /^Police Station.*Svay/ })
      .click({ position: { x: 200, y: 16 } });
  // This visit with a connection is what puts the station and its officers on the device for the
  // part below.
  await openFirst();
  await expect(page.getByRole('link', { name: /Station chief/ })).toBeVisible();
  await button(page, 'Cancel').click();
  // The map is left before the connection ends, so that it has to open anew without one.
  await button(page, 'Go Back').first().click();

  await context.setOffline(true);
  await openMap(page);
  await expect(page.getByText(/places that you opened before/)).toBeVisible();
  await expect(list(page).getByRole('link', { name: '117' }).first()).toBeVisible();
  await openFirst();
  await expect(page.getByRole('link', { name: /Station chief/ })).toBeVisible();
  await button(page, 'Cancel').click();
  await button(page, 'Search').click();
  // Lower case and the space at the end must not keep the search from finding "Svay".
  await page.getByRole('textbox').fill('svay ');
  await page.getByRole('button', { name: /Svay/ }).last().click();
  await expect(page.getByRole('link', { name: /Station chief/ })).toBeVisible();

  // The device has no hospital, because none was opened before. The emergency number can still be called.
  await button(page, 'Cancel').click();
  await button(page, 'Hospital').click();
  const call = dialled(page);
  await button(page, 'Emergency Call 119').click();
  expect(await call).toBe('tel:119');
});

test.describe('in a village, far from every station', () => {
  // The place is chosen so that the distance to the hospital lies between 60 and 69 km, which the
  // pattern `6\d km` below expects.
  test.use({ geolocation: { latitude: 12.95, longitude: 105.45 }, viewport: { width: 375, height: 667 } });

  test('help can be called at once, and the nearest station says how far it is', async ({ page, context }) => {
    await begin(page);
    await openMap(page);
    const call = list(page).getByRole('button', { name: 'Emergency Call 117' });
    // In the village the number itself must be in view as soon as the map opens, before a station
    // is chosen.
    await expect(call).toBeInViewport({ ratio: 1 });
    await list(page).getByRole('button', { name: 'Hospital' }).click();
    await expect(list(page).getByRole('button', { name: 'Emergency Call 119' })).toBeInViewport({ ratio: 1 });
    await button(page, 'Directions to the nearest station').first().click();
    const station = page.getByRole('region', { name: 'Kampong Thom Hospital' });
    await expect(station.getByText(/^6\d km · Kampong Thom$/)).toBeVisible();
    await expect(station.getByRole('button', { name: 'Open in Maps' }).first()).toBeInViewport();
    await expect(button(page, 'My position')).toBeInViewport();

    // The back key first leads to the map.
    await page.evaluate(() => window.history.back());
    // 119 belongs to the hospitals and 117 to the police, so this also shows that the chosen kind
    // of station survives the way back.
    await expect(list(page).getByRole('button', { name: 'Emergency Call 119' })).toBeVisible();

    // A station that was found once is found again without a connection.
    await context.setOffline(true);
    await button(page, 'Directions to the nearest station').first().click();
    await expect(station.getByText(/^6\d km · Kampong Thom$/)).toBeVisible();
    await station.getByRole('button', { name: 'Cancel' }).click();
    // With the station closed, the back key now leaves the map itself.
    await page.evaluate(() => window.history.back());
    await expect(page).toHaveURL(/APP_TAB$/);
  });
});

test.describe('abroad', () => {
  // This is Paris. A position outside the country must not move the map there.
  test.use({ geolocation: { latitude: 48.85, longitude: 2.35 } });

  test('the map shows the capital, and says so', async ({ page }) => {
    await begin(page);
    await openMap(page);
    await expect(page.getByText('You are outside Doreduru.')).toBeVisible();
    await expect(list(page).getByText('Phnom Penh', { exact: true })).toBeVisible();
  });
});

test.describe('with the position refused', () => {
  // This replaces the permission given at the top of the file. The coordinates are still set, but
  // the page may not read them.
  test.use({ permissions: [] });

  test('the app asks for the position in the reader’s own language', async ({ page }) => {
    await begin(page);
    await page.getByRole('button', { name: /^Choose languages/ }).click();
    await page.getByRole('radio', { name: 'Français' }).click();
    // The dot stands for the apostrophe, whether it is straight or curved.
    await page.getByRole('link', { name: /^Services d.urgence/ }).click();
    await button(page, 'Ma position').click();
    const alert = page.getByRole('alertdialog', { name: 'Autorisez Orvanta à utiliser votre position' });
    // A list of texts also checks the number of buttons and their order.
    await expect(alert.getByRole('button')).toHaveText(['Annuler', 'Ouvrir les réglages']);
  });
});

/** The device gets no position until the page receives the event "found". */
const withholdPosition = (page: Page) =>
  page.addInitScript(() => {
    // The promise stays resolved after the event, so later requests for the position are answered
    // at once. A new load of the page runs the script again and withholds the position anew. Until
    // then neither a position nor an error is told, as on a device that is still searching.
    const found = new Promise((resolve) => addEventListener('found', resolve));
    const position = { coords: { latitude: 13.1027, longitude: 103.1982 } } as GeolocationPosition;
    navigator.geolocation.getCurrentPosition = (tell) => void found.then(() => tell(position));
  });

test('a position that comes late is waited for, and no station of the capital takes its place', async ({ page }) => {
  await withholdPosition(page);
  await begin(page);
  await openMap(page);
  // The capital is shown for want of a position. The next step must not take it for the person's
  // place and lead to a station there.
  await expect(list(page).getByText('Phnom Penh', { exact: true })).toBeVisible();
  await button(page, 'Directions to the nearest station').click();
  const alert = page.getByRole('alertdialog', { name: 'Your position isn’t known yet.' });
  // Somebody in need doesn't have to wait for the position: the question itself offers the call.
  await expect(alert.getByRole('button', { name: 'Emergency Call 117' })).toBeVisible();
  await page.evaluate(() => dispatchEvent(new Event('found')));
  await expect(alert).toHaveCount(0);
  // The pattern has no start, so it accepts metres and kilometres alike, such as "850 m" or "1.2
  // km".
  await expect(page.getByText(/m · Battambang$/)).toBeVisible();
});

test('lists follow the province that is chosen', async ({ page }) => {
  await withholdPosition(page);
  await begin(page);
  await openMap(page);
  // The button bears the name of the present province, and pressing it opens the choice of
  // another.
  await list(page).getByRole('button', { name: 'Phnom Penh', exact: true }).click();
  await button(page, /^Battambang/).click();
  await expect(list(page).getByRole('button', { name: 'Battambang', exact: true })).toBeVisible();
  await list(page).getByRole('radio', { name: 'All Stations' }).click();
  await list(page).getByRole('button', { name: 'Hospital', exact: true }).click();
  await expect(list(page).getByRole('button', { name: 'Battambang Hospital' })).toBeVisible();
  // The map has to follow as well as the list, with exactly one marker for the hospital.
  await expect(page.locator('.leaflet-marker-icon[aria-label="Battambang Hospital"]')).toHaveCount(1);
});

test('a province that is chosen before the map has come is where the map opens', async ({ page }) => {
  await withholdPosition(page);
  let release = () => {};
  // The function given to a promise runs at once, so `release` is the real one before any request
  // can wait for it.
  const isReleased = new Promise<void>((resolve) => (release = resolve));
  await page.route(/leaflet/, async (route) => {
    await isReleased;
    await route.continue();
  });
  await begin(page);
  await openMap(page);
  // The map's files are still held here, so the choice is made with the list alone and the map
  // must take it over when it opens.
  await list(page).getByRole('button', { name: 'Phnom Penh', exact: true }).click();
  await button(page, /^Battambang/).click();
  release();
  await expect(
    list(page)
      .getByRole('button', { name: /^(Police Station|Commissioner).*Battambang/ })
      .first(),
  ).toBeVisible();
});

test('an answer about stations that were left long ago changes nothing', async ({ page, operator }) => {
  await withholdPosition(page);
  // The geohashes of the places in the middle of the capital begin with these characters.
  await operator.faults([{ method: 'QUERY', match: 'w649', delayMs: FOREVER }]);
  await begin(page);
  await openMap(page);
  await list(page).getByRole('button', { name: 'Province', exact: true }).click();
  await button(page, /^Battambang/).click();
  const station = list(page).getByRole('button', { name: /^(Police Station|Commissioner).*Battambang/ });
  await expect(station.first()).toBeVisible();
  // The text is taken while the answers about the capital are still held back. If one of them
  // changed the list later, the comparison at the end would show it.
  const before = await list(page).innerText();
  await operator.endFaults();
  // Nothing can be awaited here, because the right outcome is that nothing happens. The pause
  // gives a late answer time to do harm.
  await page.waitForTimeout(2_000);
  expect(await list(page).innerText()).toBe(before);
});

test('two thousand stations are moved as smoothly as a few', async ({ page, operator }) => {
  await stationsAround(operator, SIEM_REAP, 2000);
  await begin(page);
  await openScreen(page, 'GPS');
  await expect.poll(() => page.locator('.leaflet-marker-icon').count()).toBeGreaterThan(10);
  // Of the two thousand stations only a part may have a marker at one time. The lower limit above
  // makes sure that the map isn't simply empty.
  expect(await page.locator('.leaflet-marker-icon').count()).toBeLessThan(150);
  // The recording isn't awaited yet, so that it runs while the mouse drags the map below.
  const frames = page.evaluate(
    () =>
      new Promise<number[]>((resolve) => {
        const times: number[] = [];
        const next = (time: number) => {
          times.push(time);
          if (times.length < 60) requestAnimationFrame(next);
          else resolve(times.slice(1).map((at, index) => at - times[index]!));
        };
        requestAnimationFrame(next);
      }),
  );
  await page.mouse.move(200, 350);
  await page.mouse.down();
  // Fifty small moves make the map follow over many frames instead of jumping once.
  await page.mouse.move(120, 200, { steps: 50 });
  await page.mouse.up();
  const sorted = (await frames).sort((first, second) => first - second);
  // This is the 31st of 59 gaps in rising order, just above the middle. A few long frames are
  // tolerated, but about half of them must stay under 40 ms.
  expect(sorted[30]).toBeLessThan(40);
});
