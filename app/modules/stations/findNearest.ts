import type { MapRegion } from '@/platform/map';
import type { PoliceStation } from '@/shared/domain/records/places';
import { findClosestStation } from '@/shared/utilities/distance';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { fetchPoliceListing } from './fetchPoliceListing';
import { knownOfKind, StationDAO } from './records';

/** Who looks for help doesn't wait longer for the server. */
const PATIENCE = 4_000;
/** In the country stations lie further apart; in metres. */
const REACHES = [2000, 9500];

async function askNearest(region: MapRegion, categoryKey: number): Promise<PoliceStation | undefined> {
  for (const reach of REACHES) {
    const { results } = await fetchPoliceListing({ isNearby: true, region, categoryKey, reach });
    const station = findClosestStation(region, results);
    if (station) return station;
  }
  return undefined;
}

/**
 * The station next to a place, as the server says; where it doesn't, the next one of those that
 * this device knows. Fails when nobody can tell whether there is one.
 */
export async function findNearest(region: MapRegion, categoryKey: number): Promise<PoliceStation | undefined> {
  try {
    return await raceTimeOut(askNearest(region, categoryKey), PATIENCE);
  } catch (error) {
    const known = findClosestStation(region, await StationDAO.get(knownOfKind(categoryKey)));
    if (!known) throw error;
    return known;
  }
}
