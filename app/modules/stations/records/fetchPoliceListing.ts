import type { MapRegion } from '@/platform/map';
import { askServer, type CloudReach } from '@/services/backend/askServer';
import type { ListPage } from '@/services/backend/types';
import { STATION_LEVELS, STATION_TYPES } from '@/shared/domain/stations/stationKinds';
import type { PoliceStation } from '@/shared/domain/records/places';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { getDistance, type Point } from '@/shared/utilities/distance';
import { geohashRanges } from '@/shared/utilities/geohash';
import { type StationQuery, StationDAO } from './knownStations';

export interface PoliceListing {
  /** The field by which the stations of a province are sorted. */
  orderByField?: keyof PoliceStation;
  provinceDataKey?: string | null;
  categoryKey?: number | null;
  /** Whether to list the stations around the middle of the region, instead of those of a province. */
  isNearby: boolean;
  region?: MapRegion | null;
  /** The search distance around that point, in metres. */
  reach?: number;
}

const PAGE = 50;
const NEARBY = 2000;

const isNear = (centre: Point, reach: number, { latitude, longitude }: PoliceStation) =>
  getDistance(centre.latitude, centre.longitude, Number(latitude), Number(longitude)) * 1000 <= reach;

/** For a whole province only police posts are listed, not the offices above them. */
const levelOf = ({ categoryKey }: PoliceListing) => (categoryKey === STATION_TYPES.police.key ? STATION_LEVELS.post.key : undefined);

const given = (fields: Record<string, unknown>) => Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined && value !== null));

async function findNear(
  { matching, readRows, orderBy, startAt, endAt, policeStationRef }: CloudReach,
  centre: Point,
  reach: number,
  categoryKey?: number | null,
) {
  const answers = await Promise.all(
    geohashRanges(centre, reach).map(([start, end]) =>
      readRows<PoliceStation>(policeStationRef(), ...matching(given({ 'type.key': categoryKey })), orderBy('geohash'), startAt(start), endAt(end)),
    ),
  );
  return answers.flat().filter((station) => isNear(centre, reach, station));
}

/** One page of the stations around a place or in a province. */
export const fetchPoliceListing = askServer({
  global: async (cloud, listing: PoliceListing & { pageParam?: (PoliceStation & { id?: string }) | null }): Promise<ListPage<PoliceStation>> => {
    const { orderByField = 'map', provinceDataKey, categoryKey, isNearby, region, reach = NEARBY, pageParam } = listing;
    if (isNearby && region) return { results: await findNear(cloud, region, reach, categoryKey), next: null };

    const { matching, readRows, documentId, GeoPoint, limit, orderBy, policeStationRef, startAfter } = cloud;
    const filters = { 'province.key': provinceDataKey, 'type.key': categoryKey, station_type_key: levelOf(listing), 'status.key': STATUS_OBJ_V2.ACTIVE.key };
    const orderOf = (station: PoliceStation) =>
      orderByField === 'map' && station.map ? new GeoPoint(station.map.latitude, station.map.longitude) : (station[orderByField] ?? null);
    const results = await readRows<PoliceStation>(
      policeStationRef(),
      ...matching(given(filters)),
      orderBy(orderByField),
      orderBy(documentId()),
      ...(pageParam ? [startAfter(orderOf(pageParam), pageParam.id ?? pageParam.key)] : []),
      limit(PAGE),
    );
    return { results, next: results.length === PAGE ? results.at(-1)! : null };
  },
});

/** The query for the same stations on this device. It is only rough, since the tables know no distances. */
export function toStationQuery(listing: PoliceListing): StationQuery {
  const { provinceDataKey, categoryKey, isNearby, region } = listing;
  const kind = categoryKey ? ([['type_key', '=', categoryKey]] as const) : [];
  const known = ['isDeleted', '!=', true] as const;
  if (!isNearby || !region) {
    const level = levelOf(listing);
    return {
      where: [
        known,
        ...kind,
        ['status_key', '=', STATUS_OBJ_V2.ACTIVE.key],
        ...(provinceDataKey ? ([['province_key', '=', provinceDataKey]] as const) : []),
        ...(level ? ([['station_type_key', '=', level]] as const) : []),
      ],
    };
  }
  const { latitude, longitude } = region;
  const [north, east] = [0.02, 0.02 / Math.cos((latitude * Math.PI) / 180)];
  return {
    where: [
      known,
      ...kind,
      ['latitude', '>=', latitude - north],
      ['latitude', '<=', latitude + north],
      ['longitude', '>=', longitude - east],
      ['longitude', '<=', longitude + east],
    ],
  };
}

/** Leaves out stations that the rough query has found but that lie too far away. */
export const answersTo = ({ isNearby, region }: PoliceListing, stations: PoliceStation[]): PoliceStation[] =>
  isNearby && region ? stations.filter((station) => isNear(region, NEARBY, station)) : stations;

export const findKnownStations = async (listing: PoliceListing): Promise<PoliceStation[]> => answersTo(listing, await StationDAO.get(toStationQuery(listing)));
