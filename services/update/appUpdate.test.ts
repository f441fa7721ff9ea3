/*
 * Runs the update check against a local server whose version document the tests rewrite, and reads
 * the outcome from the current alert. `checkUpdate` is asked anew for each version, while after
 * `fetchVersion` the writes alone make alerts come and go. The tests share one loaded module and
 * one document, so earlier writes remain in place for later tests.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { answerAlert, currentAlert } from '@/shared/ui/popups/alerts';
import { testServer } from '../../local-server/testing/testServer';
import { isOlderVersion } from './versions';

const server = testServer('demo');

/** Stores the versions that the operator has published. The installed version is 1.0.0. */
const publish = (versions: Record<string, string>) => {
  // Firestore's REST format names the type of each value: `'1.0.1'` becomes `{ stringValue:
  // '1.0.1' }`.
  const fields = Object.fromEntries(Object.entries(versions).map(([name, stringValue]) => [name, { stringValue }]));
  // The mask limits the write to the named fields; without it, the others would be removed.
  const mask = Object.keys(versions).map((name) => `updateMask.fieldPaths=${name}`);
  return server.ask('PATCH', `/v1/projects/demo-orvanta/databases/(default)/documents/sys_apps/e_arrival?${mask.join('&')}`, {
    token: 'owner',
    body: { fields },
  });
};

/**
 * Loaded only after the server's address and the edition are set, hence no ordinary import.
 */
let update: typeof import('./appUpdate');
beforeAll(async () => {
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  (await import('@/shared/edition')).setEdition('global');
  update = await import('./appUpdate');
  await import('../references');
});

// Parts compare as numbers, so 10 is above 9; a missing part equals zero, and an unknown version
// makes nothing older.
it.each([
  ['1.9.0', '1.10.0', true],
  ['1.10.0', '1.9.0', false],
  ['2.0', '2.0.1', true],
  ['2.0.0', '2', false],
  ['1.0.0', undefined, false],
])('%s is older than %s: %s', (version, other, isOlder) => expect(isOlderVersion(version, other)).toBe(isOlder));

it('offers the newest version, or says that it is installed', async () => {
  for (const [newest, buttons] of [
    ['1.0.0', 0],
    ['1.0.1', 2],
  ] as const) {
    await publish({ ios_new_version: newest });
    await update.checkUpdate();
    expect(currentAlert()?.buttons).toHaveLength(buttons);
    answerAlert(currentAlert()!);
  }
});

it('demands an update for as long as the installed version is not allowed', async () => {
  const known = update.fetchVersion();
  await publish({ ios_version: '0.10.0' });
  expect(await known).toHaveProperty('ios_version');
  // An alert that mustn't come can't be waited for, so a wrong one gets 200 ms to appear.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(currentAlert()).toBeUndefined();

  await publish({ ios_version: '1.0.1' });
  await vi.waitFor(() => expect(currentAlert()).toMatchObject({ title: 'Update Available', cancelable: true }));
  // A demand that arrives while an alert is open mustn't leave a second one behind after the
  // answer.
  await publish({ ios_version: '1.0.2' });
  await new Promise((resolve) => setTimeout(resolve, 200));
  answerAlert(currentAlert()!);
  expect(currentAlert()).toBeUndefined();

  await publish({ ios_version: '1.0.3' });
  await vi.waitFor(() => expect(currentAlert()).toBeDefined());
  // Allowing the installed 1.0.0 again closes the open alert without an answer.
  await publish({ ios_version: '1.0.0' });
  await vi.waitFor(() => expect(currentAlert()).toBeUndefined());
});
