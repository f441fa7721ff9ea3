/*
 * Builds pull-to-refresh from touch events on a frame around the list. A finger that goes down at
 * the list's top sets the start, its movement moves the sign, and lifting it far enough calls
 * `onRefresh`. The distance is kept twice: in state for drawing, and in a variable of the effect
 * for the decision at the end.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type RefreshControlProps, StyleSheet, View } from 'react-native';
import { Spinner } from '../screen/Spinner';
import { STYLES } from '../theme/styles';
import { THEME } from '../theme/theme';

/** In points: the list is read again when somebody has pulled it down this far. */
const FAR = 80;
/**
 * The sign rests this far above `progressViewOffset`. With offset 0 its top is at -40, where the
 * frame's hidden overflow cuts it off; pulled by 80, it stands at 40.
 */
const SIGN = 40;

/** Reads a list again when somebody pulls it down, because browsers don't offer this. The list is its child. */
export function RefreshControl({ refreshing, onRefresh, tintColor, progressBackgroundColor, progressViewOffset = 0, style, children }: RefreshControlProps) {
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  // The listeners are added once, yet this reads the latest `refreshing` and `onRefresh`. A pull
  // during a running refresh starts no second one.
  const refresh = useEffectEvent(() => {
    if (!refreshing) onRefresh?.();
  });

  useEffect(() => {
    const around = frame.current as unknown as HTMLElement;
    // The list must stay the frame's first child, so the sign is drawn after it.
    const list = around.firstElementChild!;
    const ending = new AbortController();
    const options = { passive: true, signal: ending.signal };
    let start: number | undefined;
    // Not capped, unlike `pulled`, and readable by the listeners at once, without a new render.
    let way = 0;

    const follow = (far: number) => {
      way = far;
      setPulled(Math.min(far, FAR));
    };
    const leave = () => {
      start = undefined;
      follow(0);
    };
    around.addEventListener('touchstart', ({ touches }) => (start = list.scrollTop <= 0 && touches.length === 1 ? touches[0]!.clientY : undefined), options);
    // A finger that started at 200 and is now at 260 gives 60. Upward movement, or a list that has
    // scrolled, gives 0.
    around.addEventListener(
      'touchmove',
      ({ touches }) => start !== undefined && follow(list.scrollTop <= 0 ? Math.max(0, touches[0]!.clientY - start) : 0),
      options,
    );
    around.addEventListener('touchcancel', leave, options);
    around.addEventListener(
      'touchend',
      () => {
        // Must come before `leave`, which sets `way` back to 0.
        if (way >= FAR) refresh();
        leave();
      },
      options,
    );
    return () => ending.abort();
  }, []);

  const isSeen = refreshing || pulled > 0;
  return (
    <View ref={frame} style={[style, styles.frame]}>
      {children}
      {isSeen && (
        <View
          style={[
            styles.sign,
            { top: progressViewOffset - SIGN, backgroundColor: progressBackgroundColor ?? THEME.WHITE },
            { transform: [{ translateY: refreshing ? FAR : pulled }] },
          ]}
        >
          <Spinner color={tintColor ?? THEME.LINK} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Otherwise some browsers load the whole page again when somebody pulls it down.
  frame: { overflow: 'hidden', overscrollBehavior: 'contain' } as object,
  sign: {
    ...STYLES.center,
    ...STYLES.shadow,
    position: 'absolute',
    alignSelf: 'center',
    width: SIGN,
    height: SIGN,
    borderRadius: SIGN / 2,
    pointerEvents: 'none',
  },
});
