import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { ComponentType } from 'react';
import type { SignProps } from './Sign.types';

// The second set is large, and only read when something of it is drawn.
const SETS = { ionicons: () => Ionicons, material: () => MaterialIcons };

export function Sign({ set, ...sign }: SignProps) {
  const isThere = sign.name in SETS[set]().glyphMap;
  const Drawn = SETS[isThere ? set : set === 'material' ? 'ionicons' : 'material']() as ComponentType<Omit<SignProps, 'set'>>;
  return <Drawn {...sign} />;
}
