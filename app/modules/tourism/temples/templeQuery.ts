import type { MapRegion } from '@/platform/map.types';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import type { Query } from '@/storage/query';
import type { TempleRow } from '@/storage/tables/temples';

const HALF_HEIGHT = 2 / 69;

/** The published sights whose names hold every word of the text, as they were entered; all of them without one. */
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

/** The published sights of the latitudes that a map shows, at least of those that the server is asked for. */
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
