import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Fingers turn the pages here; keys and wheels are the browser's. */
export function useSteps(_pager: RefObject<ScrollView | null>, _isActive: boolean, _step: (by: number) => void) {}
