import { useEffect, useState } from 'react';
import { type Position, readLocationPermission } from '@/platform/location';
import { findOwnPosition } from '@/shared/ui/map/ownPosition';

/** Why the position of the device isn't known. */
export type PositionTrouble = 'late' | 'refused';

/** Most devices know their position after this time. */
const PATIENCE = 3_000;
const PAUSE = 3_000;

/** The position of the device when it was first found. The hook keeps trying until then, since somebody who has refused may still allow it later. */
export function useOwnPosition() {
  const [position, setPosition] = useState<Position | null>(null);
  const [trouble, setTrouble] = useState<PositionTrouble | null>(null);

  useEffect(() => {
    let isOver = false;
    const waiting = setTimeout(() => setTrouble((known) => known ?? 'late'), PATIENCE);
    const seek = async () => {
      // Only the first try may ask the person for the permission.
      for (let isFirst = true, isAllowed = true; !isOver; isFirst = false) {
        const found = isAllowed ? await findOwnPosition({ mayAsk: isFirst }) : null;
        if (isOver) return;
        if (found) return setPosition(found);
        isAllowed = (await readLocationPermission()) === 'granted';
        setTrouble(isAllowed ? 'late' : 'refused');
        await new Promise((resolve) => setTimeout(resolve, PAUSE));
      }
    };
    void seek();
    return () => {
      isOver = true;
      clearTimeout(waiting);
    };
  }, []);

  return { position, setPosition, trouble: position ? null : trouble };
}
