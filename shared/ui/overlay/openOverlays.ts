import { useSyncExternalStore } from 'react';

let count = 0;
const listeners = new Set<() => void>();

function change(by: number) {
  count += by;
  listeners.forEach((listener) => listener());
}

/** Call it when something begins to cover the screens, and call the returned function when nothing covers them any more. */
export function coverScreens() {
  change(1);
  return () => change(-1);
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

const isCovered = () => count > 0;

/** True while a pop-up, a menu or an alert gets all input. */
export const useScreensCovered = () => useSyncExternalStore(subscribe, isCovered, isCovered);
