import { records } from './extent';
import { withStoragePage } from './storagePage';
import type { Measure } from './types';

/** The script's memory after a first synchronisation, in megabytes. */
const memoryAfter = (count: number) =>
  withStoragePage(count, async ({ page, uid }) => {
    await page.evaluate((owner) => tools.download(owner), uid);
    const session = await page.context().newCDPSession(page);
    await session.send('HeapProfiler.collectGarbage');
    return (await session.send('Runtime.getHeapUsage')).usedSize / 1_000_000;
  });

/** Compared with the memory for a hundredth of the records. */
export const storageMemory: Measure = async () => ({
  what: 'Memory after the synchronisation of 10,000 declarations',
  value: await memoryAfter(records(10_000)),
  unit: 'MB',
  floor: await memoryAfter(100),
});
