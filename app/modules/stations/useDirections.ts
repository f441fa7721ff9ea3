/*
 * Fetches a driving route between two points and returns it as a list of points for the map. The
 * points are turned into text first, and this text serves both as the request's parameters and as
 * the cache key, so equal coordinates count as the same route even when the objects differ.
 */
import { useQuery } from '@/services/queryCache';
import { settings } from '@/platform/settings';
import { useEnvStore } from '@/services/update/envStore';
import type { Point } from '@/shared/utilities/distance';
import { decodePolyline } from '@/shared/utilities/polyline';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';

interface Answer {
  status: string;
  routes?: { overview_polyline: { points: string } }[];
}

const written = ({ latitude, longitude }: Point) => `${latitude},${longitude}`;

async function fetchRoute(origin: string, destination: string, key: string): Promise<Point[]> {
  const query = new URLSearchParams({ origin, destination, key });
  const answer = (await (await raceTimeOut(fetch(`${settings.directionsUrl}?${query.toString()}`))).json()) as Answer;
  const route = answer.routes?.[0];
  // An answer without a route becomes an error that carries the service's status, so the query
  // treats it as a failure and not as an empty route.
  if (!route) throw new Error(`No route: ${answer.status}`);
  return decodePolyline(route.overview_polyline.points);
}

/** The route from one place to another; undefined until the route is known. */
export function useDirections(origin: Point | null, destination: Point | null): Point[] | undefined {
  const key = useEnvStore(({ versionData }) => versionData?.GOOGLE_API);
  const [from, to] = [origin && written(origin), destination && written(destination)];
  const { data } = useQuery({
    queryKey: ['directions', from, to],
    // The assertions hold because `enabled` keeps the query from running until both places and the
    // key are there.
    queryFn: () => fetchRoute(from!, to!, key!),
    enabled: Boolean(from && to && key),
    retry: 1,
  });
  return data;
}
