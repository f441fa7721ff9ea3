import { useSyncExternalStore } from 'react';

let count = 0;
const listeners = new Set<() => void>();

function change(by: number) {
  count += by;
  listeners.forEach((listener) => listener());
}

/** Says that something now covers the screens; call the result when it is gone. */
export function coverScreens() {
  change(1);
  return () => change(-1);
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

const isCovered = () => count > 0;

/** True while a pop-up, menu or alert takes all input. */
export const useScreensCovered = () => useSyncExternalStore(subscribe, isCovered, isCovered);
