/*
 * Checks what a person sees while the app's scripts are late, fail or never come. The tests steer
 * this with routes: a handler that does nothing leaves a request open for good, while an aborted
 * one fails at once. The last test reads the script addresses from the served HTML, adds up their
 * sizes, and then shows that the tabs work with these scripts alone.
 */
import { expect, test } from './fixtures';

/** In kilobytes. On a bad line a traveller waits for all these scripts before the first screen. */
const SCRIPT_BUDGET = 237;

const SCRIPT = /<script src="([^"]+)"/g;

test('the first picture is there before any script', async ({ page }) => {
  await page.route('**/*.js', () => {});
  // The load event never comes while scripts hang, so only the start of the answer is waited for.
  await page.goto('/', { waitUntil: 'commit' });
  await expect(page.getByRole('img', { name: 'Orvanta' })).toBeVisible();
});

test('a start whose script did not come tries again, and then lets the person do so', async ({ page, operator }) => {
  await operator.place('KH');
  await page.goto('/');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Choose languages' }).click();
  await page.getByRole('radio', { name: 'Français' }).click();
  await expect(page.getByRole('tab', { name: 'Accueil' })).toBeVisible();

  const script = '**/index-*.js';
  // Only a page whose address contains "again" gets the script. The tabs can therefore appear only
  // after a second attempt under such an address.
  await page.route(script, (route) => (route.request().frame().url().includes('again') ? route.continue() : route.abort()));
  await page.reload();
  await expect(page.getByRole('tab')).toHaveCount(4);
  // Playwright asks the newest matching route first, so this one now fails the second attempt,
  // too.
  await page.route(script, (route) => route.abort());
  await page.reload();
  await expect(page.getByRole('button', { name: 'Actualiser' })).toBeVisible();
  await page.unrouteAll();
  await page.getByRole('button', { name: 'Actualiser' }).click();
  await expect(page.getByRole('tab')).toHaveCount(4);
});

test('the signs of the first screen are there with its tabs', async ({ page, operator }) => {
  await operator.place('KH');
  await page.goto('/');
  // The button's text is a character for private use, which only the icon font can draw.
  await expect(page.getByRole('button', { name: 'Add', exact: true })).toHaveText(/^\p{Co}$/u);
  const fonts = await page.evaluate(() => [...document.fonts].filter(({ status }) => status === 'loaded').map(({ family }) => family));
  expect(fonts).toContain('ionicons');
});

test('the tabs answer with the scripts that the page names, and these stay small', async ({ page, operator, request }) => {
  const html = await (await request.get('/')).text();
  const addresses = [...html.matchAll(SCRIPT)].map(([, address]) => address!);
  const answers = await Promise.all(addresses.map((address) => request.get(address)));
  // An answer without this header gives NaN, which fails the comparison below instead of counting
  // as nothing.
  const size = answers.reduce((sum, answer) => sum + Number(answer.headers()['content-length']) / 1_000, 0);
  expect(
    size,
    `The script before the first screen has grown to ${Math.round(size)} kB. Fetch with import() what its tabs can do without: see "The first screen" in ARCHITECTURE.md.`,
  ).toBeLessThan(SCRIPT_BUDGET);

  await operator.place('KH');
  // All other scripts never come.
  await page.route(
    (address) => address.pathname.endsWith('.js') && !addresses.includes(address.pathname),
    () => {},
  );
  await page.goto('/', { waitUntil: 'commit' });
  const menu = page.getByRole('tab', { name: 'Menu' });
  await menu.click();
  await expect(menu).toHaveAttribute('aria-selected', 'true');
});
