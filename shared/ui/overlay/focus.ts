import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On phones the modal mark of the view is enough. */
export function holdFocus(_inside: RefObject<View | null>): () => void {
  return () => {};
}

/** On phones a touch never passes through the tree of components. */
export const ownEvents = {};
