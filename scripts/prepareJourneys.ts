import { chromium } from './chromium';
import { buildWeb } from './webBuild';

/** Journeys walk through the app of the present sources, in a browser that is there. */
export default async function prepareJourneys() {
  chromium();
  await buildWeb(process.env.WEB_DIR ?? 'dist');
}
