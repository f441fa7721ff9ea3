import { useState } from 'react';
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
 * meant for what was in the same place before. Some people tap many times, so each of these touches begins the moment anew.
 * Put this view after everything that it must cover.
 */
export function FirstMoment({ of = '', isKnown }: FirstMomentProps) {
  const [touches, setTouches] = useState(0);
  const shown = `${of} ${touches}`;
  const seen = useSeen(shown, useIsInFront(), MOMENT, isKnown);
  if (seen === shown) return null;

  const onTouch = () => {
    setTouches(touches + 1);
    return false;
  };
  // Without `collapsable`, Android would leave out the empty view.
  return <View collapsable={false} onStartShouldSetResponderCapture={onTouch} style={StyleSheet.absoluteFill} />;
}
