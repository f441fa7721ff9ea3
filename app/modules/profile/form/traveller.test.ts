import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { toPlain } from '@/local-server/documents/plain';
import type { WireFields } from '@/local-server/documents/types';
import { testServer } from '@/local-server/testing/testServer';
import type { MrzData } from '@/shared/routeParameters/travellers';
import { packingDataScan } from '@/shared/utilities/passportScan';

// Shortens the waiting times, which would otherwise be as long as for people.
vi.mock('@/shared/utilities/raceTimeOut', async (load) => {
  const { raceTimeOut } = await load<typeof import('@/shared/utilities/raceTimeOut')>();
  return { raceTimeOut: <T>(operation: PromiseLike<T>, limit = 10_000) => raceTimeOut(operation, limit / 5) };
});

const server = testServer('demo');

/** These modules read the server's address when they load, so they load after the server has started. */
const load = async () => ({
  ...(await import('./traveller')),
  ...(await import('@/services/records/deletions')),
  ...(await import('@/services/session/signIn')),
  ...(await import('@/shared/edition')),
});
let app: Awaited<ReturnType<typeof load>>;

beforeAll(async () => {
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  app = await load();
});

let account = '';

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  app.setEdition('global');
  account = (await app.onSignInWithAnonymously())!.key;
});

/** The account's profiles on the server. */
async function storedProfiles() {
  const place = `/v1/projects/demo-orvanta/databases/(default)/documents/e_form_users/${account}:runQuery`;
  const found = (await server.ask('POST', place, { token: 'owner', body: { structuredQuery: { from: [{ collectionId: 'profiles' }] } } })).json() as {
    document?: { fields: WireFields };
  }[];
  return found.flatMap(({ document }) => (document ? toPlain(document.fields) : []));
}

const passport = (documentNumber: string): MrzData =>
  packingDataScan({ documentNumber, lastName: 'DUPONT', firstName: 'ANNE', sex: 'F', nationality: 'FRA', birthDate: '900517', expirationDate: '310203' });

/** Stands for the form, and holds its values. */
function openForm() {
  const form = { values: {} as FormValues };
  const fill = (answer: FormValues) => void Object.assign(form.values, answer);
  const replace = (values: FormValues) => {
    fill(values);
    return fill;
  };
  const set = (field: keyof FormValues, value: unknown) => fill({ [field]: value });
  const restart = () => void (form.values = {});
  return Object.assign(form, { fill, replace, set, restart, store: { getState: () => form } as never });
}

test('a save whose answer was lost and the next one make one profile', async () => {
  const traveller = app.createTraveller();
  const form = openForm();
  form.fill({ passportNumber: 'LOST1', nationality: { key: 'FRA' } });
  await traveller.name(form);
  await server.ask('POST', '/local/faults', { body: [{ match: 'documents:commit', delayMs: 2500, times: 1 }] });
  expect(await traveller.save(form.values)).toBe(null);
  await new Promise((resolve) => setTimeout(resolve, 1000));
  // The next try writes the same profile, even if the app has ended in the meantime and the typed values come from the draft.
  for (const next of [traveller, app.createTraveller()]) expect(await next.save({ ...form.values, surname: 'Dupont' })).toBeTruthy();
  expect(await storedProfiles()).toMatchObject([{ surname: 'DUPONT' }]);
});

test('a passport that was scanned before brings its traveller back, unless they were deleted', async () => {
  const first = app.createTraveller();
  const form = openForm();
  first.scan(passport('X1'), form);
  await first.isKnown();
  expect(form.values).toMatchObject({ surname: 'DUPONT', nationality: { alpha_3_code: 'FRA' }, passportType: { is_default: true } });
  const saved = await first.save({ ...form.values, surname: 'Dupont Leroy', email: 'anne@example.org' });

  const again = openForm();
  const second = app.createTraveller();
  second.scan(passport('X1'), again);
  await second.isKnown();
  expect(again.values).toMatchObject({ surname: 'DUPONT LEROY', email: 'anne@example.org' });
  // The same is true of a form that was closed with the app and came back with its draft.
  for (const form of [app.createTraveller(), second]) expect((await form.save(again.values))!.key).toBe(saved!.key);

  // The next passport in the same form belongs to another person.
  second.scan(passport('X2'), again);
  await second.isKnown();
  expect(again.values).toMatchObject({ surname: 'DUPONT', email: null });
  expect((await second.save(again.values))!.key).not.toBe(saved!.key);

  // After that, typed data belong to another person too.
  second.next(again);
  expect(again.values).toEqual({});
  const typed = await second.save({ passportNumber: 'X3' });
  expect(typed!.key).not.toBe(saved!.key);
  expect(await app.createTraveller().open(typed!.key, () => {})).toMatchObject({ passportNumber: 'X3', passportType: { is_default: true } });

  await app.removeProfiles([saved!.key]);
  const third = app.createTraveller();
  third.scan(passport('X1'), openForm());
  await third.isKnown();
  expect((await third.save({ passportNumber: 'X1' }))!.key).not.toBe(saved!.key);
});
