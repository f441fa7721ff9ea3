import { useEffect, useEffectEvent, useState } from 'react';
import type { MapRegion } from '@/platform/map';
import type { PoliceStation } from '@/shared/domain/records/places';
import { findNearest } from './findNearest';
import { sayNothingFound, sayPositionUnknown } from './nearestAlerts';
import type { PositionTrouble } from './useOwnPosition';

interface NearestOptions {
  /** The place near which to search; null while nobody knows it. */
  start: MapRegion | null;
  trouble: PositionTrouble | null;
  kindKey: number;
  onFound: (station: PoliceStation, from: MapRegion) => void;
}

/**
 * Finds the station nearest to a place. Somebody who asks before the place is known can make an emergency call in the meantime, and sees the station
 * later.
 */
export function useNearest({ start, trouble, kindKey, onFound }: NearestOptions) {
  const [isSeeking, setSeeking] = useState(false);

  const find = useEffectEvent(async () => ({ from: start!, station: await findNearest(start!, kindKey).catch(() => null) }));
  const show = useEffectEvent(({ from, station }: Awaited<ReturnType<typeof find>>) => {
    if (station) onFound(station, from);
    else sayNothingFound(station === null, kindKey);
  });
  const isStartKnown = start !== null;
  useEffect(() => {
    if (!isSeeking || !isStartKnown) return undefined;
    let isOver = false;
    void find().then((answer) => {
      if (isOver) return;
      setSeeking(false);
      show(answer);
    });
    return () => {
      isOver = true;
    };
  }, [isSeeking, isStartKnown]);

  const obstacle = isSeeking && !isStartKnown ? trouble : null;
  const sayObstacle = useEffectEvent(() => (obstacle ? sayPositionUnknown(obstacle, kindKey, () => setSeeking(false)) : undefined));
  useEffect(() => sayObstacle(), [obstacle]);

  return { isSeeking, setSeeking };
}
