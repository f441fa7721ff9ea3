import { expect, test } from './fixtures';

test('the first picture is there before any script', async ({ page }) => {
  await page.route('**/*.js', () => {});
  await page.goto('/', { waitUntil: 'commit' });
  await expect(page.getByRole('img', { name: 'Orvanta' })).toBeVisible();
});

test('the signs of the first screen are there with its tabs', async ({ page, operator }) => {
  await operator.place('KH');
  await page.goto('/');
  // A character for private use, which only the icon font can draw.
  await expect(page.getByRole('button', { name: 'Add', exact: true })).toHaveText(/^\p{Co}$/u);
  const fonts = await page.evaluate(() => [...document.fonts].filter(({ status }) => status === 'loaded').map(({ family }) => family));
  expect(fonts).toContain('ionicons');
});
