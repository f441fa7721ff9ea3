/*
 * Reads two pages of declarations from a local test server, where 25 records share one day of
 * arrival. Such ties are the hard case for a cursor: the day alone can't tell where the next page
 * begins.
 */
import { expect, it } from 'vitest';
import { testServer } from '@/local-server/testing/testServer';
import type { ListPage } from '@/services/backend/types';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { writeRecords } from '@/storage/testing/writeRecords';

const server = testServer('demo');

it('lists declarations of one day over several pages', async () => {
  // Set before the dynamic imports below, because a module may read the address while it loads.
  // Static imports would run before this line.
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  const { fetchSubmissions } = await import('./fetchSubmissions');
  const { onSignInWithAnonymously } = await import('@/services/session/signIn');
  const { setEdition } = await import('@/shared/edition');
  setEdition('global');
  const created_by = (await onSignInWithAnonymously())!.key;
  const row = { created_by, isHeader: true, isDeleted: false, isKhmerCitizen: false, dateArrivalKey: 20260101, status: { key: 5 }, type: { key: 2 } };
  await writeRecords(
    server.address('/'),
    'cam_arrival_movement',
    Array.from({ length: 25 }, (_, index) => ({ ...row, key: `day-${index}` })),
  );

  const read = (after: ArrivalMovement | null) =>
    new Promise<ListPage<ArrivalMovement>>((resolve, reject) => {
      // The timeout lets `stop` be assigned first, even if the listener is called at once.
      const stop = fetchSubmissions({ created_by, expiryKey: 20260202, cardType: 'FOREIGN' }, after)(
        (page) => setTimeout(() => (stop(), resolve(page))),
        reject,
      );
    });
  const first = await read(null);
  const second = await read(first.next);
  // A full page of 20 has a next record; the short page of 5 ends the list with null.
  expect([first.results.length, second.results.length, second.next]).toEqual([20, 5, null]);
  expect(new Set([...first.results, ...second.results].map(({ key }) => key)).size).toBe(25);
});
