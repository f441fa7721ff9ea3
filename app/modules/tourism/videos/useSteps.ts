import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Does nothing on phones, where fingers turn the pages. Keys and wheels only exist in browsers. */
export function useSteps(_pager: RefObject<ScrollView | null>, _isActive: boolean, _step: (by: number) => void) {}
