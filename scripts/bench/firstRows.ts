import { records } from './extent';
import { withStoragePage } from './storagePage';
import type { Measure } from './types';

/** Compared with the same SQL, without converting the values to rows. */
export const firstRows: Measure = () =>
  withStoragePage(records(10_000), async ({ page, uid }) => {
    await page.evaluate((owner) => tools.download(owner), uid);
    const [value, floor] = await page.evaluate(() => tools.firstRows());
    return { what: 'First 20 of 10,000 declarations, filtered and sorted', value, unit: 'ms', floor };
  });
