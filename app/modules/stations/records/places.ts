import type { MapPadding, MapRegion } from '@/platform/map';
import type { PoliceStation } from '@/shared/domain/records/places';
import { CAPITAL } from '@/shared/ui/map/mapRegion';
import { THEME } from '@/shared/ui/theme/theme';
import type { Point } from '@/shared/utilities/distance';

export const regionAt = ({ latitude, longitude }: Point): MapRegion => ({
  latitude,
  longitude,
  latitudeDelta: THEME.LATITUDE_DELTA,
  longitudeDelta: THEME.LONGITUDE_DELTA,
});

/** The map opens here, in the capital, without waiting for the position of the device. */
export const START = regionAt(CAPITAL);

/** The position of a station; null if the record has no position, or zeros in its place. */
export function placeOf({ latitude, longitude, map }: PoliceStation): Point | null {
  const place = { latitude: Number(latitude ?? map?.latitude), longitude: Number(longitude ?? map?.longitude) };
  return place.latitude && place.longitude ? place : null;
}

/** The heights at which the sheet with the list can rest, from the lowest to the highest. */
export const LIST_HEIGHTS = { phone: [0.3, 0.5, 0.9], tablet: [0.3, 0.5, 0.85, 0.98] };
/** The heights at which the sheet with a station can rest, from the lowest to the highest. */
export const DETAIL_HEIGHTS = [0.25, 0.5, 0.6];

const { VIEW_PORT_WIDTH, VIEW_PORT_HEIGHT } = THEME;

/** The edges of the map that bars and the lowered sheet cover. The whole route must fit between them. */
export const AROUND_WAY: Record<'phone' | 'tablet', MapPadding> = {
  phone: { top: 150, right: 86, bottom: VIEW_PORT_HEIGHT * 0.25 + 30, left: 50 },
  tablet: { top: 150, right: 100, bottom: 60, left: VIEW_PORT_WIDTH * 0.4 + 60 },
};
