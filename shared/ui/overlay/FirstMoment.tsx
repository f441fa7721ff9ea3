import { StyleSheet, View } from 'react-native';
import { useIsInFront } from './useIsInFront';
import { useSeen } from './useSeen';

/** The second tap of a double tap has come by then. */
const MOMENT = 400;

interface FirstMomentProps {
  /** What is shown now; with something else another moment begins. */
  of?: string | number;
  /** It was there before anybody could touch anything. */
  isKnown?: boolean;
}

/**
 * Lies over a page, a sheet or a menu that has just appeared, and takes the touches of its first moment:
 * they were meant for what stood in the same place before. Write it after all that it is to cover.
 */
export function FirstMoment({ of = '', isKnown }: FirstMomentProps) {
  const seen = useSeen(of, useIsInFront(), MOMENT, isKnown);
  // Without `collapsable` Android would leave out the empty view.
  return seen === of ? null : <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
