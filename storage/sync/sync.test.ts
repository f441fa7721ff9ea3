/*
 * Runs the syncing code against a local server and checks that the device's tables end up with the
 * server's records in spite of interruptions, errors, wrong clocks and changes of account. A case
 * restarts the app with `start`, calls `belongTo` and then downloads or follows. `keepPulled`
 * writes personal rows only if the account in the database matches, so `belongTo` must come first.
 * As the user is new in each case, it also empties the personal tables of the case before.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { Cloud } from '@/services/cloud';
import { testServer } from '../../local-server/testing/testServer';
import { restart } from '../testing/restart';
import { writeRecords } from '../testing/writeRecords';

const server = testServer();
let cloud: Cloud;
let uid: string;

/** Starts the app anew, and gives the storage's functions. */
async function start() {
  await restart();
  return {
    ...(await import('../DBLocal')),
    ...(await import('../store')),
    ...(await import('../syncStorage')),
    ...(await import('../jobs/queue')),
    ...(await import('./account')),
    ...(await import('./download')),
    ...(await import('./follow')),
    ...(await import('./workers')),
    ...(await import('../tables/camArrivalMovement')),
    ...(await import('../tables/countries')),
  };
}

beforeAll(async () => {
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  // Loaded here because an import at the top would run before the server's address is set.
  cloud = await import('@/services/references');
  // The cloud's script needn't start anew, so all runs share it.
  vi.doMock('@/services/cloud', () => ({ openCloud: async () => cloud }));
});

beforeEach(async () => {
  for (const method of ['warn', 'debug'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  // While an anonymous user is signed in, signing in anonymously gives the same user again, so
  // without this the cases would share one id.
  await cloud.signOut(cloud.auth);
  uid = (await cloud.signInAnonymously(cloud.auth)).user.uid;
});

/**
 * The index is padded to five digits so that keys sort as text in the order of their numbers.
 * `fields` comes last and can replace the values above it, for example the status.
 */
const arrival = (index: number, fields: object = {}) => ({
  key: `${uid} ${String(index).padStart(5, '0')}`,
  created_by: uid,
  surname: `NAME ${index}`,
  status: { key: 1 + (index % 5) },
  ...fields,
});
const arrivals = (count: number, fields?: object) => Array.from({ length: count }, (_, index) => arrival(index, fields));
const write = (records: { key: string }[]) => writeRecords(server.address('/'), 'cam_arrival_movement', records);
const faults = (...list: object[]) => server.ask('POST', '/local/faults', { body: list });
const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

it('has every record after a download that was cut off fifty times', async () => {
  // Groups of five hundred records have the same time.
  await write(arrivals(5_000));
  let last = 0;
  // The download isn't awaited, so the next `start` cuts it off after up to 30 milliseconds,
  // wherever it is. Pages of 200 can end inside a group of 500 equal times, so continuing needs
  // the id in the position as well.
  for (let cut = 0; cut < 50; cut += 1) {
    const { belongTo, camArrivalMovement, CamArrivalMovementDAO, download } = await start();
    const { length } = await CamArrivalMovementDAO.get();
    expect(length).toBeGreaterThanOrEqual(last);
    last = length;
    await belongTo(uid);
    void download(camArrivalMovement, uid);
    await wait(Math.random() * 30);
  }
  const { camArrivalMovement, CamArrivalMovementDAO, download } = await start();
  await download(camArrivalMovement, uid);
  const rows = await CamArrivalMovementDAO.get({ orderBy: 'key' });
  expect(rows.map(({ key, surname, status_key }) => ({ key, surname, status: { key: status_key } }))).toEqual(
    arrivals(5_000).map(({ key, surname, status }) => ({ key, surname, status })),
  );
});

it('follows changes in order, however many come at once, and takes no write for done before the server has it', async () => {
  const { belongTo, camArrivalMovement, CamArrivalMovementDAO, followShared } = await start();
  await belongTo(uid);
  // One record has the time of a wrong clock.
  await write([...arrivals(2), arrival(2, { updated_at: new Date('2099-01-01') })]);
  const heard: number[] = [];
  const stopObserving = CamArrivalMovementDAO.observe({}, (rows) => heard.push(rows.length));
  const stop = followShared(camArrivalMovement, uid);
  await vi.waitFor(() => expect(heard.at(-1)).toBe(3));

  // The listener sees 100 records at once, so it has to move on several times to reach all 450.
  await write(arrivals(450, { groupName: 'Changed' }));
  await vi.waitFor(async () => expect(await CamArrivalMovementDAO.get({ where: [['groupName', '=', 'Changed']] })).toHaveLength(450));

  await faults({ match: '/Write/', status: 500 });
  const { cam_arrival_movement_ref, doc, serverTimestamp, setDoc } = cloud;
  // Not awaited, because the promise resolves only when the server has confirmed the write, which
  // the fault prevents for now. The listener may already get the record, marked as pending, and
  // must not copy it.
  const saved = setDoc(doc(cam_arrival_movement_ref(), `${uid} mine`), { key: `${uid} mine`, created_by: uid, updated_at: serverTimestamp() });
  await wait(300);
  expect(await CamArrivalMovementDAO.get({ where: [['key', '=', `${uid} mine`]] })).toEqual([]);
  await faults();
  await saved;
  await vi.waitFor(async () => expect(await CamArrivalMovementDAO.get({ where: [['key', '=', `${uid} mine`]] })).toHaveLength(1));
  stop();
  stopObserving();
});

it('follows all changes on a device whose date is days behind, but is not led astray by records from one that is ahead', async () => {
  const { belongTo, camArrivalMovement, CamArrivalMovementDAO, followShared, readSql } = await start();
  await belongTo(uid);
  await write([arrival(999, { updated_at: new Date('2099-01-01') })]);
  // Without fake timers this changes only the date, so timers go on running. The server's times
  // now look five days ahead, more than the one day that `changeTimes` allows, so it asks for the
  // server's time. The limit then lies one day after the true time, and 2099 still counts as 0.
  vi.setSystemTime(Date.now() - 5 * 86_400_000);
  const stop = followShared(camArrivalMovement, uid);
  await vi.waitFor(async () => expect(await CamArrivalMovementDAO.get()).toHaveLength(1));
  await write(arrivals(250));
  await vi.waitFor(async () => expect(await CamArrivalMovementDAO.get()).toHaveLength(251));
  const [cursor] = await readSql<{ newest: number }>({ sql: 'SELECT newest FROM cursors' });
  vi.useRealTimers();
  expect(Math.abs(Date.now() - (cursor?.newest ?? 0))).toBeLessThan(60_000);
  stop();
});

it('brings all that came while nobody looked to a table that was empty before', async () => {
  const { belongTo, camArrivalMovement, CamArrivalMovementDAO, download, followShared } = await start();
  await belongTo(uid);
  await download(camArrivalMovement, uid);
  // These times lie within 250 seconds of the start of 1970, so a follower that began at the
  // present would miss them. The download above found nothing and left no cursor, which makes
  // `follow` download first.
  await write(arrivals(250).map((record, index) => ({ ...record, updated_at: new Date(index * 1000) })));
  const stop = followShared(camArrivalMovement, uid);
  await vi.waitFor(async () => expect(await CamArrivalMovementDAO.get()).toHaveLength(250));
  stop();
});

it('keeps accounts apart, also when a page of the former one comes late', async () => {
  const { belongTo, camArrivalMovement, CamArrivalMovementDAO, CountriesDAO, countries, download, setReadyPull, getReadyPull } = await start();
  await writeRecords(server.address('/'), 'countries', [{ key: 'KHM' }]);
  await download(countries, 'everybody');
  await belongTo(uid);
  await write(arrivals(250));
  await faults({ match: '/Listen/', delayMs: 300 });
  const late = download(camArrivalMovement, uid);
  // Long enough for the download to note its account, but too short for the delayed answer, so the
  // page comes after the change of account.
  await wait(100);
  setReadyPull('FETCH_CAM_ARRIVAL_MOVEMENT_DOWNLOAD');
  await belongTo('somebody else');
  // `keepPulled` finds another account in the database and writes nothing, and `download` then
  // gives up instead of fetching again.
  await expect(late).rejects.toThrow('Another account');
  expect([await CamArrivalMovementDAO.get(), getReadyPull('FETCH_CAM_ARRIVAL_MOVEMENT_DOWNLOAD')]).toEqual([[], false]);
  expect(await CountriesDAO.get()).toHaveLength(1);

  // The first person comes back and finds everything again.
  await faults();
  await belongTo(uid);
  await download(camArrivalMovement, uid);
  expect(await CamArrivalMovementDAO.get()).toHaveLength(250);
});

it('starts afresh after everything was cleared, whatever was under way', async () => {
  const { belongTo, camArrivalMovement, CamArrivalMovementDAO, clearAllData, download, setReadyPull } = await start();
  await belongTo(uid);
  await write(arrivals(900));
  const downloading = download(camArrivalMovement, uid);
  await vi.waitFor(async () => expect(await CamArrivalMovementDAO.get()).not.toHaveLength(0), { interval: 5 });
  // `clearAllData` empties the tables only when this flag is set.
  setReadyPull('FETCH_ALL_READY');
  await clearAllData();
  expect((await CamArrivalMovementDAO.get()).length).toBeLessThan(900);
  // The clearing removed the cursor, so the next page no longer fits on. `download` then reads the
  // cursor again and starts with the newest records.
  await downloading;
  expect(await CamArrivalMovementDAO.get()).toHaveLength(900);
});

it('keeps what is here until all of it has come anew, and then what the server has', async () => {
  const { belongTo, camArrivalMovement, CamArrivalMovementDAO, download, renewAllData } = await start();
  const count = async () => (await CamArrivalMovementDAO.get()).length;
  await belongTo(uid);
  await write(arrivals(250));
  await download(camArrivalMovement, uid);
  const time = new Date();
  await CamArrivalMovementDAO.batch(['lost', 'saved'].map((key) => ({ key, updated_at: time })));
  await renewAllData();
  // `renewAllData` noted each row's key and time. One millisecond more makes this row differ from
  // its note, so `removeFormer` keeps it, while 'lost' still matches and goes once the download is
  // complete.
  await CamArrivalMovementDAO.merge([{ key: 'saved', updated_at: new Date(time.getTime() + 1) }]);
  expect(await count()).toBe(252);

  await faults({ match: '/Listen/', status: 500 });
  void download(camArrivalMovement, uid).catch(() => {});
  await wait(300);
  expect(await count()).toBe(252);
  // After the next start of the app, the download continues.
  const next = await start();
  await faults();
  await next.download(next.camArrivalMovement, uid);
  expect((await next.CamArrivalMovementDAO.get({ where: [['key', 'in', ['lost', 'saved']]] })).map(({ key }) => key)).toEqual(['saved']);
  expect(await next.CamArrivalMovementDAO.get()).toHaveLength(251);
});

it('fills its tables in spite of a disturbed server and damaged records', async () => {
  const { addJobToWorker, addWorkers, belongTo, CamArrivalMovementDAO, getReadyPull, startQueue } = await start();
  await belongTo(uid);
  // A text as time has no `toMillis` and counts as 0. With 250 such records the second page must
  // begin after a position whose time is text.
  await write([
    ...arrivals(250, { updated_at: 'yesterday' }),
    arrival(300, { updated_at: new Date(0), surname: { text: 5 }, status: 'new', photo: '{', isDeleted: 'no' }),
  ]);
  await faults({ match: '/Listen/', status: 500 });
  addWorkers();
  startQueue();
  await addJobToWorker('FETCH_CAM_ARRIVAL_MOVEMENT_DOWNLOAD', { uid });
  await wait(500);
  expect(getReadyPull('FETCH_CAM_ARRIVAL_MOVEMENT_DOWNLOAD')).toBe(false);
  await faults();
  // Nothing here adds the job again, so the queue itself has to retry it.
  await vi.waitFor(async () => expect(await CamArrivalMovementDAO.get()).toHaveLength(251));
  expect(getReadyPull('FETCH_CAM_ARRIVAL_MOVEMENT_DOWNLOAD')).toBe(true);
  // Values of the wrong kind become null, but '{' is a text and stays, although it isn't valid
  // JSON.
  expect(await CamArrivalMovementDAO.get({ where: [['key', '=', `${uid} 00300`]] })).toMatchObject([
    { created_by: uid, surname: null, status_key: null, photo: '{', isDeleted: null },
  ]);

  await addJobToWorker('FETCH_CAM_ARRIVAL_MOVEMENT', { uid });
  await vi.waitFor(() => expect(getReadyPull('FETCH_CAM_ARRIVAL_MOVEMENT')).toBe(true));
  // The flag of this table's other worker must go too, not only that of the first download.
  await belongTo('somebody else');
  expect(getReadyPull('FETCH_CAM_ARRIVAL_MOVEMENT')).toBe(false);
});
