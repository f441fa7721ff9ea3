/*
 * Checks the limits of a web page shown in a frame inside the app, using a stand-alone page served
 * in place of the terms: it asks for the location and tries to replace the whole app.
 */
import { expect, test } from './fixtures';

const PAGE = `
  <p></p>
  <button onclick="top.location = '/portal'">Win</button>
  <script>
    const tell = (text) => (document.querySelector('p').textContent = text);
    navigator.geolocation.getCurrentPosition(() => tell('found'), () => tell('not found'));
  </script>`;

test('a page inside the application neither learns where the person is nor takes its place', async ({ page, context, operator }) => {
  // The browser context itself allows the location, so "not found" can't come from a missing
  // permission there.
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 11.5, longitude: 104.9 });
  await context.route('**/terms', (route) => route.fulfill({ contentType: 'text/html', body: PAGE }));
  await operator.place('KH');
  // The page is opened before the app has the settings, which hold the page's address.
  await operator.faults([{ method: 'QUERY', match: 'settings', delayMs: 2_000 }]);
  await page.goto('/');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await page.getByText('Terms and Conditions').click();
  const shown = page.frameLocator('iframe');
  await expect(shown.getByText('not found')).toBeVisible();
  // The wait starts before the click, because the console message could otherwise pass unheard.
  const refused = page.waitForEvent('console', (message) => /Unsafe attempt to initiate navigation/.test(message.text()));
  await shown.getByRole('button', { name: 'Win' }).click();
  await refused;
  await expect(page).toHaveURL(/WEB_DISPLAY$/);
});
