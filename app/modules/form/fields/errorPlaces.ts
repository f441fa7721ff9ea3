import { createContext, type RefObject, useContext, useEffect } from 'react';
import type { View } from 'react-native';

/** The fields of a page that have an error. The page scrolls to the first of them. */
export const ErrorPlaces = createContext<Set<RefObject<View | null>> | null>(null);

export function useErrorPlace(field: RefObject<View | null>, hasError: boolean): void {
  const places = useContext(ErrorPlaces);
  useEffect(() => {
    if (!hasError || !places) return undefined;
    places.add(field);
    return () => void places.delete(field);
  }, [field, hasError, places]);
}
