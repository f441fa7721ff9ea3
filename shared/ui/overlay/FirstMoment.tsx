import { StyleSheet, View } from 'react-native';
import { useIsInFront } from './useIsInFront';
import { useSeen } from './useSeen';

/** In milliseconds: longer than the time between the two taps of a double tap. */
const MOMENT = 400;

interface FirstMomentProps {
  /** Identifies what is shown now. A new value makes the view ignore touches again. */
  of?: string | number;
  /** The content was visible before anybody could touch the app, so no touches are ignored. */
  isKnown?: boolean;
}

/**
 * Lies over a page, a sheet or a menu that has just appeared, and ignores the first touches, because they were
 * meant for what was in the same place before. Put this view after everything that it must cover.
 */
export function FirstMoment({ of = '', isKnown }: FirstMomentProps) {
  const seen = useSeen(of, useIsInFront(), MOMENT, isKnown);
  // Without this property, Android would leave out the empty view.
  return seen === of ? null : <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
