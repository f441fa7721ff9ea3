/*
 * Builds `count` active police stations in a spiral round a place, and hands them to the server in
 * one write.
 */
import { GeoPoint } from '../local-server/documents/geoPoint';
import { STATION_TYPES } from '../shared/domain/stations/stationKinds';
import { STATUS_OBJ_V2 } from '../shared/domain/statuses/statuses';
import { geohash } from '../shared/utilities/geohash';
import { writeRecords } from '../storage/testing/writeRecords';
import type { Operator } from './fixtures';

/** Puts police stations within two kilometres of a place on the server. No real town has so many. */
export const stationsAround = (operator: Operator, place: { latitude: number; longitude: number }, count: number) =>
  writeRecords(
    operator.url,
    'police_stations',
    Array.from({ length: count }, (_, index) => {
      // The square root keeps the density even from the middle outwards, and steps of 2.4 radians,
      // near the golden angle, keep the points from lining up. With a `count` of 100, index 0 lies
      // on the place itself, index 25 lies 0.0075 degrees away, and the last stays just under
      // 0.015, about 1.7 km.
      const [distance, angle] = [0.015 * Math.sqrt(index / count), index * 2.4];
      const latitude = place.latitude + distance * Math.sin(angle);
      const longitude = place.longitude + distance * Math.cos(angle);
      return {
        key: `many-${index}`,
        description: `Post ${index}`,
        type: { key: STATION_TYPES.police.key },
        station_type_key: 1,
        status: STATUS_OBJ_V2.ACTIVE,
        province: { key: '17', name: 'សៀមរាប', en_name: 'Siem Reap' },
        phone_line1: '117',
        latitude,
        longitude,
        map: new GeoPoint(latitude, longitude),
        geohash: geohash(latitude, longitude),
      };
    }),
  );
