import { expect, test } from './fixtures';

test('the first picture is there before any script', async ({ page }) => {
  await page.route('**/*.js', () => {});
  await page.goto('/', { waitUntil: 'commit' });
  await expect(page.getByRole('img', { name: 'Orvanta' })).toBeVisible();
});
