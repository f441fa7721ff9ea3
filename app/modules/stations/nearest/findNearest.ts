import type { MapRegion } from '@/platform/map';
import type { PoliceStation } from '@/shared/domain/records/places';
import { findClosestStation } from '@/shared/utilities/distance';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { fetchPoliceListing } from '../records/fetchPoliceListing';
import { knownOfKind, remember, StationDAO } from '../records/knownStations';

/** People who need help don't wait longer than this for the server. */
const PATIENCE = 4_000;
/** Search distances in metres. Stations in the countryside lie far apart; the last distance covers the whole country. */
const REACHES = [2_000, 10_000, 50_000, 250_000, 1_000_000];

async function askNearest(region: MapRegion, categoryKey: number): Promise<PoliceStation | undefined> {
  for (const reach of REACHES) {
    const { results } = await raceTimeOut(fetchPoliceListing({ isNearby: true, region, categoryKey, reach }), PATIENCE);
    void remember(StationDAO, results);
    const station = findClosestStation(region, results);
    if (station) return station;
  }
  return undefined;
}

/**
 * The station nearest to a place, by the server's answer. Without an answer, the nearest station that this device knows. Rejects if nobody knows
 * whether there is one.
 */
export async function findNearest(region: MapRegion, categoryKey: number): Promise<PoliceStation | undefined> {
  try {
    return await askNearest(region, categoryKey);
  } catch (error) {
    const known = findClosestStation(region, await StationDAO.get(knownOfKind(categoryKey)));
    if (!known) throw error;
    return known;
  }
}
