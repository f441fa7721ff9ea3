/*
 * Checks the stations module against a test server that starts empty and is filled once with
 * police stations and their contacts. The stations lie at chosen distances from one centre, so
 * each expected result follows from a distance, a province or a type. The modules are loaded only
 * after the server's address is in the environment, and every test reaches them through the shared
 * `app`. The map store and the records kept on the device are shared as well, so what one test
 * leaves there is still present in the next.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { geohash } from '@/shared/utilities/geohash';
import { writeRecords } from '@/storage/testing/writeRecords';
import { GeoPoint } from '../../../local-server/documents/geoPoint';
import { testServer } from '../../../local-server/testing/testServer';

const server = testServer('empty');

/**
 * These imports have to be dynamic: static ones would run before `beforeAll` has set the server's
 * address. The modules are spread into one object, so their exported names must not collide.
 */
const load = async () => ({
  ...(await import('@/uncalled/app/fetchMapData')),
  ...(await import('./records/fetchPoliceListing')),
  ...(await import('./nearest/findNearest')),
  ...(await import('./records/mapStore')),
  ...(await import('./records/knownStations')),
  ...(await import('./search/searchStations')),
  ...(await import('./records/selection')),
  ...(await import('./records/useFetchPoliceListing')),
});
let app: Awaited<ReturnType<typeof load>>;

const POLICE = { key: 3 };
const CENTRE = { latitude: 11.5, longitude: 104.9, latitudeDelta: 0.09, longitudeDelta: 0.04 };
/** The length of one degree of latitude, in metres. */
const DEGREE = 111_195;

/**
 * Builds a police station due north of the centre, or south of it for a negative distance. 1999
 * metres give 1999 / 111195, about 0.018 degrees of latitude. The plain coordinates, the `map`
 * point and the geohash come from the same two numbers and so agree. `more` is spread last and can
 * replace any field, such as the province or the type.
 */
function station(key: string, metresNorth: number, more: object = {}) {
  const [latitude, longitude] = [CENTRE.latitude + metresNorth / DEGREE, CENTRE.longitude];
  const place = { latitude, longitude, map: new GeoPoint(latitude, longitude), geohash: geohash(latitude, longitude) };
  return { key, type: POLICE, station_type_key: 1, status: STATUS_OBJ_V2.ACTIVE, province: { key: '12' }, keywords: [key.toUpperCase()], ...place, ...more };
}
/**
 * Sorts the keys, so comparisons made with it check which stations were found and not their order.
 */
const keysOf = (stations: readonly { key: string }[]) => stations.map(({ key }) => key).sort();

beforeAll(async () => {
  const url = new URL(server.address('/')).origin;
  process.env.EXPO_PUBLIC_SERVER_URL = url;
  app = await load();
  // 'edge' at 1999 m and 'beyond' at 2010 m stand close on either side of the limit for nearby
  // stations. 'across the border' is near but in another province, and 'hospital' is near but of
  // another type.
  await writeRecords(url, 'police_stations', [
    station('here', 0),
    station('edge', 1999),
    station('beyond', 2010),
    station('across the border', -900, { province: { key: '8' }, station_type_key: 3 }),
    station('hospital', 10, { type: { key: 1 } }),
    // These stations all have the same latitude, so only their names decide the order.
    ...Array.from({ length: 120 }, (_, index) => station(`row ${index}`, 50_000, { province: { key: '17' } })),
  ]);
  // Written in the wrong order on purpose of the last test: it expects 'first' before 'second',
  // which the order of writing alone would not give.
  await writeRecords(url, 'police_station_contacts', [
    { key: 'second', police_stations_key: 'here', position: { id: 2 }, phone_line: '2' },
    { key: 'first', police_stations_key: 'here', position: { id: 1 }, phone_line: '1' },
  ]);
});

// `void` matters here: Vitest calls a function returned from `beforeEach` as a cleanup, and the
// spy is itself a function.
beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => {}));

it('lists what lies around a place, whatever the province, and the nearest one first to be found', async () => {
  // Province '17' contradicts the region: its stations lie 50 km to the north. None of them may
  // appear, because a nearby listing has to ignore the province.
  const near = { isNearby: true, categoryKey: POLICE.key, region: CENTRE, provinceDataKey: '17' };
  const { results, next } = await app.fetchPoliceListing(near);
  expect(keysOf(results)).toEqual(['across the border', 'edge', 'here']);
  expect(next).toBeNull();
  expect(await app.findNearest(CENTRE, POLICE.key)).toMatchObject({ key: 'here', distance: 0 });
  // From 8 km north, 'beyond' is 5,990 m away and 'edge' 6,001 m, so 'beyond' wins. From 60 and
  // 300 km south, 'across the border' is the closest at 59.1 and 299.1 km, so the search has to
  // reach far past the limit of the nearby listing.
  for (const kilometres of [8, -60, -300]) {
    const village = { ...CENTRE, latitude: CENTRE.latitude + (kilometres * 1000) / DEGREE };
    expect(await app.findNearest(village, POLICE.key)).toMatchObject({ key: kilometres > 0 ? 'beyond' : 'across the border' });
  }
  // No station has type 2, so the search must end with undefined instead of offering another type.
  expect(await app.findNearest(CENTRE, 2)).toBeUndefined();
});

// All 120 stations share one position, so the position alone can't tell where a page ended. The
// size of the set shows that none is missing, the length that none came twice.
it('reads a province of several pages to its end, each station once', async () => {
  const found = await app.readStations({ isNearby: false, region: CENTRE, orderByField: 'map', categoryKey: POLICE.key, provinceDataKey: '17' });
  expect(new Set(keysOf(found)).size).toBe(120);
  expect(found).toHaveLength(120);
});

it('reads a province as a whole, or a part of it', async () => {
  const read = async (isWithinBox: boolean) => {
    // The point lies 0.02 degrees, about 2,224 m, north of 'here'. 'beyond' is then 214 m away and
    // 'edge' 225 m, so the narrower reading keeps these two and drops 'here'.
    await app.fetchMapData({ key: '12' }, isWithinBox, { latitude: CENTRE.latitude + 0.02, longitude: CENTRE.longitude }, POLICE.key);
    return keysOf(app.useMapStore.getState().mapData);
  };
  expect(await read(false)).toEqual(['beyond', 'edge', 'here']);
  expect(await read(true)).toEqual(['beyond', 'edge']);
});

it('knows without a connection what was seen, and forgets what is gone', async () => {
  const near = { isNearby: true, categoryKey: POLICE.key, region: CENTRE };
  const { results } = await app.fetchPoliceListing(near);
  await app.remember(app.StationDAO, results);
  // Stored without a third argument, so nothing else is forgotten. 'beyond' must show up in the
  // province listing below but not in the nearby one, although the device knows it.
  await app.remember(app.StationDAO, [station('beyond', 2010)]);
  expect(keysOf(await app.findKnownStations(near))).toEqual(['across the border', 'edge', 'here']);
  expect(keysOf(await app.findKnownStations({ ...near, isNearby: false, provinceDataKey: '12' }))).toEqual(['beyond', 'edge', 'here']);
  // The third argument names what was known before. The one station that is in it but not in the
  // new results is forgotten, which leaves two of three.
  await app.remember(app.StationDAO, results.slice(1), await app.findKnownStations(near));
  expect(await app.findKnownStations(near)).toHaveLength(2);
});

it('answers only the latest search, and none once the page is left', async () => {
  // The delay applies once, so only the first matching request is slow and the next one can
  // overtake it.
  await server.ask('POST', '/local/faults', { body: [{ match: 'Listen', delayMs: 800, times: 1 }] });
  const first = app.onSearch('edge');
  // The pause lets the search for 'edge' reach the server first and use up the delay. Without it,
  // the search for 'Here' might be the slow one.
  await new Promise((resolve) => setTimeout(resolve, 100));
  await app.onSearch('Here');
  // The late answer has to arrive before the check, otherwise the test would pass without proving
  // that it is dropped.
  await first;
  expect(keysOf(app.useMapStore.getState().searchResults)).toEqual(['here']);
  const last = app.onSearch('edge');
  app.onClearSearch();
  await last;
  expect(app.useMapStore.getState()).toMatchObject({ searchResults: [], loadingSearch: false });
});

it('shows who is on duty in their order, and only at the station that is shown', async () => {
  // Reads the store afresh at each call, because a state taken earlier would not show later
  // changes.
  const state = () => app.useMapStore.getState();
  app.onSelectMarker(station('here', 0));
  await vi.waitFor(() => expect(state().stationOfficers.map(({ key }) => key)).toEqual(['first', 'second']), 10_000);
  await vi.waitFor(async () => expect(await app.OfficerDAO.get(app.officersOf('here'))).toHaveLength(2));
  app.onSelectMarker(station('edge', 0));
  // Checked without waiting: the officers of 'here' must be gone as soon as another station is
  // selected, not only when its own answer arrives. 'edge' has no contacts, so its list is still
  // empty after loading.
  expect(state()).toMatchObject({ stationOfficers: [], loadingStationOfficers: true });
  await vi.waitFor(() => expect(state().loadingStationOfficers).toBe(false), 10_000);
  expect(state().stationOfficers).toEqual([]);
  app.onDeselectMarker();
  expect(state()).toMatchObject({ selectedMarker: null, unsubscribeOfficers: null });
});
