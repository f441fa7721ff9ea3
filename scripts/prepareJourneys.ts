import { chromium as browserType, type FullConfig, type Page } from '@playwright/test';
import { createVisits, keepVisit, serverFolder } from '../e2e/earlierVisits';
import { Operator } from '../e2e/fixtures';
import { startServer } from '../local-server/server';
import { chromium } from './chromium';
import { buildWeb } from './webBuild';

/** Signs in a new guest with the app's own buttons, and waits until the first download is there. */
async function signIn(page: Page) {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await press('Sign In');
  await press('Sign in as Guest');
  // The app leaves out the screen for the first synchronisation when that was quicker than the sign-in.
  await page.waitForURL(/(SYNC_SCREEN|APP_TAB)$/);
  if (page.url().endsWith('SYNC_SCREEN')) await press('Continue');
  await page.waitForURL(/APP_TAB$/);
  // The guest is then signed in to the services of both editions.
  await page.waitForFunction(() => ['tokens', 'firebase:authUser'].every((start) => Object.keys(localStorage).some((name) => name.startsWith(start))));
}

/** Journeys walk through the app of the present sources, in a browser that is there, as guests who have been there before. */
export default async function prepareJourneys({ projects }: FullConfig) {
  chromium();
  const webFolder = process.env.WEB_DIR ?? 'dist';
  await buildWeb(webFolder);

  const deleteVisits = createVisits();
  const { launchOptions, viewport, hasTouch, serviceWorkers } = projects[0]!.use;
  const server = await startServer({ port: 0, dataFolder: serverFolder(), webFolder });
  const operator = new Operator(server.url, () => server.close());
  const browser = await browserType.launch(launchOptions);
  for (const place of ['KH', 'CN'] as const) {
    await operator.place(place);
    const context = await browser.newContext({ baseURL: server.url, viewport, hasTouch, serviceWorkers });
    // Long enough for a busy machine, as for the journeys.
    context.setDefaultTimeout(120_000);
    const page = await context.newPage();
    await signIn(page);
    await keepVisit(page, place);
    await context.close();
  }
  await browser.close();
  await operator.leave();
  return deleteVisits;
}
