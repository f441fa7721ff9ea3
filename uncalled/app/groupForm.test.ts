/*
 * Checks against a local server that the group form's store follows one declaration and drops it
 * when another is opened. Records are written straight to the server, and the test then waits
 * until the store shows them.
 */
import { expect, it, vi } from 'vitest';
import { testServer } from '@/local-server/testing/testServer';
import { writeRecords } from '@/storage/testing/writeRecords';

const server = testServer('demo');

it('follows one declaration at a time, with its header and its travellers', async () => {
  // Set before the modules are imported, so that they find this server even if they read the
  // address while loading.
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  const { onUnsubscribeSupport, useGroupFormStore } = await import('@/app/modules/group_declaration/state/groupFormStore');
  const { storeFetchIndividualFormSnapshot } = await import('./groupForm');
  const { onSignInWithAnonymously } = await import('@/services/session/signIn');
  (await import('@/shared/edition')).setEdition('global');
  const created_by = (await onSignInWithAnonymously())!.key;
  // A row whose key equals its `headerKey` is the header. `more` comes last and can override the
  // other fields.
  const row = (key: string, headerKey: string, more = {}) => ({ key, headerKey, created_by, isHeader: key === headerKey, isDeleted: false, ...more });
  const write = (...rows: ReturnType<typeof row>[]) => writeRecords(server.address('/'), 'cam_arrival_movement', rows);
  await write(row('friends', 'friends'), row('anna', 'friends'), row('bo', 'friends'), row('bus', 'bus'), row('carl', 'bus'));
  const within = { timeout: 10_000 };
  const shown = () => useGroupFormStore.getState().details.map(({ key }) => key);

  storeFetchIndividualFormSnapshot('friends');
  expect(useGroupFormStore.getState().loading).toBe(true);
  await vi.waitFor(() => expect(shown()).toEqual(['anna', 'bo']), within);
  // Deletion is only a mark: the row stops matching `isDeleted: false` and so leaves the list.
  await write(row('bo', 'friends', { isDeleted: true }));
  await vi.waitFor(() => expect(shown()).toEqual(['anna']), within);

  storeFetchIndividualFormSnapshot('bus');
  await vi.waitFor(() => expect(useGroupFormStore.getState()).toMatchObject({ loading: false, header: { key: 'bus' }, details: [{ key: 'carl' }] }), within);
  // This change belongs to the declaration followed before, so it must not bring its travellers
  // back.
  await write(row('anna', 'friends', { surname: 'LI' }));
  expect(shown()).toEqual(['carl']);
  await onUnsubscribeSupport();
  expect(useGroupFormStore.getState()).toMatchObject({ loading: false, header: undefined, details: [] });
});
