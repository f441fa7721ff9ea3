import { records } from './extent';
import { withStoragePage } from './storagePage';
import type { Measure } from './types';

/** Compared with fetching the same documents and writing the same rows with plain SQL. */
export const firstSync: Measure = () =>
  withStoragePage(records(10_000), async ({ page, uid }) => {
    const [value, floor] = await page.evaluate((owner) => tools.firstSync(owner), uid);
    return { what: 'First synchronisation of 10,000 declarations', value, unit: 'ms', floor };
  });
