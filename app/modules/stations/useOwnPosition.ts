import { useEffect, useRef, useState } from 'react';
import type { Position } from '@/platform/location';
import { findOwnPosition } from '@/shared/ui/map/ownPosition';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';

const PATIENCE = 3_000;

/** Brings the map to the device once that has found itself, unless somebody has moved the map meanwhile. */
export function useFirstPosition(goTo: (position: Position) => void) {
  const search = useRef<Promise<Position | null>>(undefined);
  const isTouched = useRef(false);
  const [isReady, setReady] = useState(false);
  const move = useRef(goTo);
  useEffect(() => {
    move.current = goTo;
  });

  useEffect(() => {
    search.current = findOwnPosition();
  }, []);

  useEffect(() => {
    if (!isReady) return undefined;
    let isOver = false;
    void search.current?.then((position) => {
      if (position && !isTouched.current && !isOver) move.current(position);
    });
    return () => {
      isOver = true;
    };
  }, [isReady]);

  return {
    onReady: () => setReady(true),
    /** Only looks on: the map itself takes the touch. */
    onTouch: () => {
      isTouched.current = true;
      return false;
    },
    /** The device's position for somebody who hasn't looked elsewhere; null when it takes too long. */
    soon: async () => (isTouched.current || !search.current ? null : raceTimeOut(search.current, PATIENCE).catch(() => null)),
  };
}
