/*
 * Renames one record on the server round after round, and takes the median delay until the page
 * has each new name, once through the tables and once through the cloud's listener.
 */
import { writeRecords } from '../../storage/testing/writeRecords';
import { declarations } from './declarations';
import { records, rounds } from './extent';
import { median } from './page/median';
import { withStoragePage } from './storagePage';
import type { Measure } from './types';

/** The time from the server's commit until a query of the tables has the change. Compared with the cloud's own listener. */
export const liveChange: Measure = () =>
  withStoragePage(records(1_000), async ({ page, uid, serverUrl }) => {
    const { updated_at: _time, ...record } = declarations(1, uid)[0]!;
    await page.evaluate(
      async ([owner, key]) => {
        await tools.download(owner);
        await tools.watchRecord(owner, key);
        // The record's first name. Both watchers have reported once before the clock starts, so no
        // round includes their start.
        await tools.heardOf('SOK');
      },
      [uid, record.key] as const,
    );

    const times: [number, number][] = [];
    for (let round = 0; round < rounds(20); round += 1) {
      // `heardOf` looks up times by name, so a repeated name would return an old time at once.
      const surname = `ROUND ${round}`;
      // The page notes its times with `Date.now()` too; `performance.now()` would count from a
      // different start there.
      const start = Date.now();
      await writeRecords(serverUrl, 'cam_arrival_movement', [{ ...record, surname }]);
      const [row, document] = await page.evaluate((name) => tools.heardOf(name), surname);
      times.push([row - start, document - start]);
    }
    return {
      what: 'A changed declaration reaches its list',
      value: median(times.map(([row]) => row)),
      unit: 'ms',
      floor: median(times.map(([, document]) => document)),
    };
  });
