import type { MapRegion } from '@/platform/map';
import type { PoliceStation } from '@/shared/domain/records/places';
import { findClosestStation } from '@/shared/utilities/distance';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { fetchPoliceListing, findKnownStations } from './fetchPoliceListing';

/** Who looks for help doesn't wait longer for the server. */
const PATIENCE = 4_000;

/** The station next to a place: as the server says, else as this device knows, else of those that are listed. */
export async function findNearest(region: MapRegion, categoryKey: number, listed: readonly PoliceStation[]): Promise<PoliceStation | undefined> {
  const near = { isNearby: true, region, categoryKey };
  const stations = await raceTimeOut(fetchPoliceListing(near), PATIENCE)
    .then(({ results }) => results)
    .catch(() => findKnownStations(near))
    .catch(() => []);
  return findClosestStation(region, stations.length ? stations : listed);
}
