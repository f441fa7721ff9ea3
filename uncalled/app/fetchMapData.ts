/*
 * Loads the active police stations of one province into the store that the map reads.
 * `fetchMapData` wraps the query with the loading flag and the handling of errors, so callers
 * watch the store and get no rows back.
 */
import { useMapStore } from '@/app/modules/stations/records/mapStore';
import { logFailure } from '@/platform/logFailure';
import { askServer } from '@/services/backend/askServer';
import { getGeoPoint } from '@/services/geoPoint';
import type { PoliceStation } from '@/shared/domain/records/places';
import type { GeoObj } from '@/shared/domain/records/references';
import { STATION_LEVELS, STATION_TYPES } from '@/shared/domain/stations/stationKinds';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import type { Point } from '@/shared/utilities/distance';

/** The distance from the middle of the box to its edges, in degrees. */
const [NORTH, EAST] = [1 / 69, 1 / 55];
/**
 * Used when no province is given. It is matched against `en_name`, so it must be spelled as in the
 * records.
 */
const STANDARD_PROVINCE = 'Phnom Penh';

const findStations = askServer({
  global: async (cloud, province: GeoObj | null, isWithinBox: boolean, { latitude, longitude }: Point, categoryKey?: number) => {
    const { geoProvinceRef, matching, orderBy, policeStationRef, readRows, where } = cloud;
    // The extra read happens only without a province; a given one supplies its key directly.
    const provinceKey = province?.key ?? (await readRows<GeoObj>(geoProvinceRef(), ...matching({ en_name: STANDARD_PROVINCE })))[0]?.key;
    // Police stations are narrowed to the post level only outside a box. Within a box, police
    // stations of all levels are asked for. Without a `categoryKey` there is no filter by type or
    // level.
    const isPost = categoryKey === STATION_TYPES.police.key && !isWithinBox;
    return readRows<PoliceStation>(
      policeStationRef(),
      ...matching({ 'province.key': provinceKey, 'status.key': STATUS_OBJ_V2.ACTIVE.key }),
      ...(categoryKey ? matching({ 'type.key': categoryKey }) : []),
      ...(isPost ? matching({ station_type_key: STATION_LEVELS.post.key }) : []),
      ...(isWithinBox
        ? [
            where('map', '>=', getGeoPoint(cloud, latitude - NORTH, longitude - EAST)),
            where('map', '<=', getGeoPoint(cloud, latitude + NORTH, longitude + EAST)),
          ]
        : []),
      orderBy('map'),
    );
  },
});

/** Reads the stations of a province into the map's store: all of them, or only those in a box around a place. */
export async function fetchMapData(province: GeoObj | null, isWithinBox: boolean, centre: Point, categoryKey?: number): Promise<void> {
  const { action } = useMapStore.getState();
  action.setLoading(true);
  try {
    action.setMapData(await findStations(province, isWithinBox, centre, categoryKey));
  } catch (error) {
    // A failure is logged and not thrown, so the promise still resolves, and the stations read
    // before stay in the store.
    logFailure('The stations of a province could not be read', error);
  } finally {
    // Runs after success and failure alike; otherwise a failed read would leave the map loading.
    action.setLoading(false);
  }
}
