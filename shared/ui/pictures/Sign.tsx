import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentType } from 'react';
import type { SignProps } from './Sign.types';

type MaterialIcons = typeof import('@expo/vector-icons/MaterialCommunityIcons');

/** The "material" set is large, so it is loaded only when one of its signs is drawn. An `import` would load it at once. */
const SETS = { ionicons: () => Ionicons, material: () => (require('@expo/vector-icons/MaterialCommunityIcons') as MaterialIcons).default };

export function Sign({ set, ...sign }: SignProps) {
  const isThere = sign.name in SETS[set]().glyphMap;
  const Drawn = SETS[isThere ? set : set === 'material' ? 'ionicons' : 'material']() as ComponentType<Omit<SignProps, 'set'>>;
  return <Drawn {...sign} />;
}
