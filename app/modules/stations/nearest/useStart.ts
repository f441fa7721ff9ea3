import { useRef, useState } from 'react';
import type { MapRegion } from '@/platform/map';
import { isInCountry, regionAt } from '../records/places';
import { useOwnPosition } from './useOwnPosition';

/** From where stations are looked for: the place of the device, or the one to which somebody has brought the map. */
export function useStart(region: MapRegion) {
  const { position, setPosition, trouble } = useOwnPosition();
  const [isChosen, setChosen] = useState(false);
  const isTouched = useRef(false);
  // For somebody abroad the map stays in the capital, and a notice says so.
  const isAbroad = position !== null && !isInCountry(position);

  return {
    /** Null as long as nobody knows. */
    start: isChosen || isAbroad ? region : position && regionAt(position),
    trouble,
    /** Why the map shows neither the place of the device nor a chosen one. */
    misplaced: isChosen ? null : isAbroad ? ('abroad' as const) : trouble && ('unknown' as const),
    /** Where the map belongs as long as nobody has moved it. */
    ownPlace: isChosen || isAbroad ? null : position,
    setPosition,
    setChosen,
    /** Notes the touch, and leaves it to the map. */
    onTouch: () => {
      isTouched.current = true;
      return false;
    },
    /** The map moves by itself: a touch before that has moved nothing. */
    onGuided: () => {
      isTouched.current = false;
    },
    onSettled: () => {
      if (isTouched.current) setChosen(true);
      isTouched.current = false;
    },
  };
}
