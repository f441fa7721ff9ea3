/*
 * Runs the web build once, with `dist` as its argument.
 */
import { buildWeb } from './scripts/webBuild';
void (async () => {
  await buildWeb('dist');
})();
