import { chromium as browserType, type FullConfig } from '@playwright/test';
import { createVisits, keepVisit, serverFolder, signInByHand } from '../e2e/earlierVisits';
import { Operator } from '../e2e/fixtures';
import { startServer } from '../local-server/server';
import { chromium } from './chromium';
import { buildWeb } from './webBuild';

/** Journeys walk through the app of the present sources, in a browser that is there, as guests who have been there before. */
export default async function prepareJourneys({ projects }: FullConfig) {
  // Installs the browser if there is none. The options were read before that, and don't know it then.
  const executablePath = chromium();
  const webFolder = process.env.WEB_DIR ?? 'dist';
  await buildWeb(webFolder);

  const deleteVisits = createVisits();
  const { launchOptions, viewport, hasTouch, serviceWorkers } = projects[0]!.use;
  const server = await startServer({ port: 0, dataFolder: serverFolder(), webFolder });
  const operator = new Operator(server.url, () => server.close());
  const browser = await browserType.launch({ ...launchOptions, executablePath });
  for (const place of ['KH', 'CN'] as const) {
    await operator.place(place);
    const context = await browser.newContext({ baseURL: server.url, viewport, hasTouch, serviceWorkers });
    // Long enough for a busy machine, as for the journeys.
    context.setDefaultTimeout(120_000);
    const page = await context.newPage();
    await signInByHand(page);
    await keepVisit(page, place);
    await context.close();
  }
  await browser.close();
  await operator.leave();
  return deleteVisits;
}
