import type { MapPadding, MapRegion } from '@/platform/map';
import type { PoliceStation } from '@/shared/domain/records/places';
import { THEME } from '@/shared/ui/theme/theme';
import type { Point } from '@/shared/utilities/distance';

export const regionAt = ({ latitude, longitude }: Point): MapRegion => ({
  latitude,
  longitude,
  latitudeDelta: THEME.LATITUDE_DELTA,
  longitudeDelta: THEME.LONGITUDE_DELTA,
});

/** Where the map opens, in the capital: it doesn't wait for the device to find itself. */
export const START = regionAt({ latitude: 11.5668645, longitude: 104.9136151 });

/** With a margin around the borders: the next station may lie across. */
export const isInCountry = ({ latitude, longitude }: Point): boolean => latitude > 9.5 && latitude < 15 && longitude > 102 && longitude < 108;

/** Where a station is; null for one without a position, or with zeros in its place. */
export function placeOf({ latitude, longitude, map }: PoliceStation): Point | null {
  const place = { latitude: Number(latitude ?? map?.latitude), longitude: Number(longitude ?? map?.longitude) };
  return place.latitude && place.longitude ? place : null;
}

/** The sheet with the list, from its lowest stand to its highest. */
export const LIST_HEIGHTS = { phone: [0.3, 0.5, 0.9], tablet: [0.3, 0.5, 0.85, 0.98] };
/** The sheet with a station, from its lowest stand to its highest. */
export const DETAIL_HEIGHTS = [0.25, 0.5, 0.6];

const { VIEW_PORT_WIDTH, VIEW_PORT_HEIGHT } = THEME;

/** What the bars and the sheet at its lowest leave of the map, for a way to be seen as a whole. */
export const AROUND_WAY: Record<'phone' | 'tablet', MapPadding> = {
  phone: { top: 150, right: 86, bottom: VIEW_PORT_HEIGHT * 0.25 + 30, left: 50 },
  tablet: { top: 150, right: 100, bottom: 60, left: VIEW_PORT_WIDTH * 0.4 + 60 },
};
