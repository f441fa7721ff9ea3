import { type PropsWithChildren, useState } from 'react';
import { type GestureResponderEvent, Platform, View } from 'react-native';
import { STYLES } from '../theme/styles';
import { useIsInFront } from './useIsInFront';
import { useSeen } from './useSeen';

/** In milliseconds: longer than the time between the two taps of a double tap. */
const MOMENT = 400;

/** Some people tap many times, and each of these taps begins the moment anew. After so many milliseconds they have seen what they tap. */
const LONGEST = 1_000;

interface FirstMomentOptions {
  /** Identifies what is shown now. A new value makes the view ignore taps again. */
  of?: string | number;
  /** The content was visible before anybody could touch the app, so no taps are ignored. */
  isKnown?: boolean;
  /** Whether the content can be seen while its screen is in front. */
  isInSight?: boolean;
}

/**
 * The properties with which a view ignores taps after its content has appeared, because they were meant for what was in the same
 * place before. After that moment, this gives undefined. A touch that moves scrolls the content at any time.
 */
export function useFirstMoment({ of = '', isKnown, isInSight = true }: FirstMomentOptions = {}) {
  const [taps, setTaps] = useState(0);
  const shown = `${of} ${taps}`;
  const isSeen = useIsInFront() && isInSight;
  const isQuiet = useSeen(shown, isSeen, MOMENT, isKnown) === shown;
  const isLongSeen = useSeen(of, isSeen, LONGEST) === of;
  return isQuiet || isLongSeen ? undefined : ignoreTaps(() => setTaps(taps + 1));
}

/** No event tells `onTap` of a touch that scrolls. */
const ignoreTaps = (onTap: () => void) =>
  Platform.OS === 'web'
    ? // The rules of the page name this mark.
      { dataSet: { firstMoment: '' }, onPointerUp: onTap }
    : { onStartShouldSetResponderCapture: keepFromButtons, onTouchEnd: onTap };

/** A button reacts only to touches for which it was asked. The lists and pages of the system scroll without being asked. */
const keepFromButtons = (event: GestureResponderEvent) => {
  event.stopPropagation();
  return false;
};

/** Contains a page that ignores taps in its first moment. */
export const FirstMoment = ({ children, ...options }: PropsWithChildren<FirstMomentOptions>) => (
  <View collapsable={false} {...useFirstMoment(options)} style={STYLES.flx1}>
    {children}
  </View>
);
