import { askServer } from '@/services/backend/askServer';
import { getGeoPoint } from '@/services/geoPoint';
import type { Temple } from '@/shared/domain/records/places';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import type { Point } from '@/shared/utilities/distance';
import { cornersAround } from './around';

/** The largest number of sights in one answer. */
const MOST = 100;

/**
 * The published sights around a place, from south to north. The server compares the latitudes first, so its answer also contains sights far to the
 * east and west.
 */
export const fetchTouristPositions = askServer({
  global: async (cloud, centre: Point): Promise<Temple[]> => {
    const { edition, limit, orderBy, readRows, templeRef, where } = cloud;
    const [lower, upper] = cornersAround(centre, edition).map(({ latitude, longitude }) => getGeoPoint(cloud, latitude, longitude));
    const found = await readRows<Temple>(
      templeRef(),
      where('geo_point', '>=', lower),
      where('geo_point', '<=', upper),
      orderBy('geo_point'),
      orderBy('updated_at', 'desc'),
      limit(MOST),
    );
    return found.filter(({ status }) => status?.key === STATUS_OBJ_V2.ACTIVE.key);
  },
});
