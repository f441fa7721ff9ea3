import { useEffect, useState } from 'react';
import { type Position, readLocationPermission } from '@/platform/location';
import { findOwnPosition } from '@/shared/ui/map/ownPosition';

/** Why it isn't known where the device is. */
export type PositionTrouble = 'late' | 'refused';

/** Most devices have found themselves by then. */
const PATIENCE = 3_000;
const PAUSE = 3_000;

/** Where the device was when it found itself. It is looked for until then: whoever has refused may allow it later. */
export function useOwnPosition() {
  const [position, setPosition] = useState<Position | null>(null);
  const [trouble, setTrouble] = useState<PositionTrouble | null>(null);

  useEffect(() => {
    let isOver = false;
    const waiting = setTimeout(() => setTrouble((known) => known ?? 'late'), PATIENCE);
    const seek = async () => {
      // The first look may ask the person, and no other does.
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
