import { useRef, useState } from 'react';
import type { MapRegion } from '@/platform/map';
import { isInCountry } from '@/shared/ui/map/mapRegion';
import { regionAt } from '../records/places';
import { useOwnPosition } from './useOwnPosition';

/** The place near which the app looks for stations: the position of the device, or the place to which the person has moved the map. */
export function useStart(region: MapRegion) {
  const { position, setPosition, trouble } = useOwnPosition();
  const [isChosen, setChosen] = useState(false);
  const isTouched = useRef(false);
  // If the person is abroad, the map stays in the capital, and a notice explains why.
  const isAbroad = position !== null && !isInCountry(position);

  return {
    /** The place near which to search; null while nobody knows it. */
    start: isChosen || isAbroad ? region : position && regionAt(position),
    trouble,
    /** Why the map shows neither the position of the device nor a chosen place. */
    misplaced: isChosen ? null : isAbroad ? ('abroad' as const) : trouble && ('unknown' as const),
    /** The position that the map should show until the person moves the map. */
    ownPlace: isChosen || isAbroad ? null : position,
    setPosition,
    setChosen,
    /** Remembers the touch, but leaves it to the map. */
    onTouch: () => {
      isTouched.current = true;
      return false;
    },
    /** The app moves the map itself, so an earlier touch hasn't moved it. */
    onGuided: () => {
      isTouched.current = false;
    },
    onSettled: () => {
      if (isTouched.current) setChosen(true);
      isTouched.current = false;
    },
  };
}
