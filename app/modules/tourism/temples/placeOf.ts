import type { Temple } from '@/shared/domain/records/places';
import type { Point } from '@/shared/utilities/distance';

/** The position of a sight; null if the record has no position, or zeros in its place. */
export function placeOf({ geo_point, latitude, longitude }: Temple): Point | null {
  const place = { latitude: geo_point?.latitude || latitude, longitude: geo_point?.longitude || longitude };
  return place.latitude && place.longitude ? (place as Point) : null;
}
