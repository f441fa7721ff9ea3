import type { MapRegion } from '@/platform/map.types';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import type { Query } from '@/storage/query';
import type { TempleRow } from '@/storage/tables/temples';

const HALF_HEIGHT = 2 / 69;

/** The published sights whose names contain every word of the text. Without a text, all published sights. */
export const templesWith = (text = ''): Query<TempleRow> => ({
  where: [
    ['status_key', '=', STATUS_OBJ_V2.ACTIVE.key],
    ...text
      .split(/\s+/)
      .filter(Boolean)
      .map((word) => ({ any: (['title', 'short_title'] as const).map((column) => [column, 'mentions', word] as const) })),
  ],
  orderBy: 'created_at',
});

/** The published sights between the latitudes that the map shows. The band is at least as wide as the area for which the server is asked. */
export function knownAround({ latitude, latitudeDelta }: Pick<MapRegion, 'latitude' | 'latitudeDelta'>): Query<TempleRow> {
  const half = Math.max(latitudeDelta / 2, HALF_HEIGHT);
  return {
    where: [
      ['status_key', '=', STATUS_OBJ_V2.ACTIVE.key],
      ['latitude', '>=', latitude - half],
      ['latitude', '<=', latitude + half],
    ],
  };
}
