/*
 * Runs the storage against a local test server and signs out while a download may still be under
 * way, to check that the table ends up empty and stays so. The modules are imported dynamically,
 * since static imports would be loaded before `beforeAll` has set the server's address.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import type { Cloud } from '@/services/cloud';
import { testServer } from '../local-server/testing/testServer';
import { writeRecords } from './testing/writeRecords';

const server = testServer();
let cloud: Cloud;

beforeAll(async () => {
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  cloud = await import('@/services/references');
  for (const method of ['warn', 'debug'] as const) vi.spyOn(console, method).mockImplementation(() => {});
});

it('leaves no row of somebody who has signed out, also when their records come late', async () => {
  const { useAuthStore } = await import('@/services/session/store');
  const { resetAuthStore } = await import('@/services/session/reset');
  const { startStorage } = await import('./startStorage');
  const { addJobToWorker } = await import('./jobs/queue');
  const { CamArrivalMovementDAO } = await import('./DBLocal');
  startStorage({ SEND_MESSAGE: async () => {} });

  const { uid } = (await cloud.signInAnonymously(cloud.auth)).user;
  await writeRecords(
    server.address('/'),
    'cam_arrival_movement',
    Array.from({ length: 250 }, (_, index) => ({ key: `${uid} ${index}`, created_by: uid })),
  );
  useAuthStore.getState().action.setUser({ key: uid });
  // Holds back the matching answers by 150 ms, so that some can arrive after the sign-out.
  await server.ask('POST', '/local/faults', { body: [{ match: '/Listen/', delayMs: 150 }] });
  await addJobToWorker('FETCH_CAM_ARRIVAL_MOVEMENT_DOWNLOAD', { uid });
  // Waits for the first rows only, not for all 250, so that the reset can come in the middle of
  // the download.
  await vi.waitFor(async () => expect(await CamArrivalMovementDAO.get()).not.toHaveLength(0));

  resetAuthStore();
  await vi.waitFor(async () => expect(await CamArrivalMovementDAO.get()).toEqual([]));
  // The check above passes at the first moment without rows. These 600 ms, four times the delay,
  // give late answers time to arrive before the table is read again.
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(await CamArrivalMovementDAO.get()).toEqual([]);
});
