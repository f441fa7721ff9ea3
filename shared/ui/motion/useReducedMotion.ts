import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const listeners = new Set<() => void>();

function change(reduced: boolean) {
  isReduced = reduced;
  listeners.forEach((listener) => listener());
}

void AccessibilityInfo.isReduceMotionEnabled().then(change);
AccessibilityInfo.addEventListener('reduceMotionChanged', change);

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

const read = () => isReduced;

/** True when the person has chosen less movement in the device's settings. Things must then fade instead of moving. */
export const useReducedMotion = () => useSyncExternalStore(subscribe, read, read);
