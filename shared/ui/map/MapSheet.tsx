import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { moving, MovingView } from '../motion/moving';
import { useReducedMotion } from '../motion/useReducedMotion';
import { useOrientation } from '../screen/OrientationProvider';
import { outOfReach } from '../overlay/outOfReach';
import { STYLES } from '../theme/styles';
import { THEME } from '../theme/theme';
import { windowSize } from '../screen/windowSize';
import { useDrag } from './useDrag';

interface MapSheetProps {
  /** The heights that the sheet can have, as parts of the map's height, from the lowest to the highest. */
  heights: readonly number[];
  /** The index of the sheet's current height in `heights`; -1 hides the sheet. */
  stand: number;
  /** Called when the person has moved the sheet to another height. */
  onStand: (stand: number) => void;
  /** The name of the sheet for screen readers. */
  label: string;
  /** Stays at the top of the sheet. Dragging the header moves the sheet. */
  header?: ReactNode;
  /** On phones, buttons above the upper edge of the sheet. They move with the sheet, and disappear when it is high. */
  riding?: ReactNode;
  children: ReactNode;
}

/** A sheet that covers more than this part of the map counts as covering all of it, so the map can't be used. */
const WHOLE = 0.8;
/** A sheet that covers at most this part of the map leaves room for the buttons above it. */
const RIDDEN = 0.55;

/** A sheet over the lower part of a map: on phones as wide as the map, on tablets beside it. */
export function MapSheet({ heights, stand, onStand, label, header, riding, children }: MapSheetProps) {
  const { isTablet } = useOrientation();
  const isStill = useReducedMotion();
  const [room, setRoom] = useState(() => windowSize().height);
  const [head, setHead] = useState(0);
  const [held, setHeld] = useState<number>();
  const isHidden = stand < 0;
  // With large letters, the header alone may be higher than the lowest height.
  const stands = heights.map((share) => Math.min(room, Math.max(share * room, head)));
  const height = stands[stand] ?? 0;
  const isWhole = !isTablet && height > WHOLE * room;
  const isRidden = height <= RIDDEN * room;

  const heightAt = (up: number) => Math.max(stands[0]!, Math.min(stands.at(-1)!, height + up));
  const drag = useDrag(
    (up) => setHeld(heightAt(up)),
    (up, speed) => {
      // After a quick movement the sheet moves a little further.
      const aim = heightAt(up) + Math.max(-1.5, Math.min(1.5, speed)) * 150;
      const away = stands.map((possible) => Math.abs(possible - aim));
      setHeld(undefined);
      onStand(away.indexOf(Math.min(...away)));
    },
  );

  return (
    <View onLayout={({ nativeEvent: { layout } }) => layout.height && setRoom(layout.height)} style={[StyleSheet.absoluteFill, styles.place]}>
      {isWhole && <Pressable accessible={false} tabIndex={-1} onPress={() => onStand(0)} style={[StyleSheet.absoluteFill, styles.backdrop]} />}
      <MovingView style={[isTablet ? styles.beside : styles.below, held === undefined && !isStill && moving(250, 'height'), { height: held ?? height }]}>
        {riding && !isTablet && !isHidden && (
          <MovingView {...outOfReach(!isRidden)} style={[styles.riding, { opacity: isRidden ? 1 : 0 }]}>
            {riding}
          </MovingView>
        )}
        <View role="region" aria-label={label} {...outOfReach(isHidden)} style={[styles.panel, isHidden && styles.hidden]}>
          <View {...drag} onLayout={({ nativeEvent: { layout } }) => setHead(layout.height)} style={styles.header}>
            <Pressable
              accessibilityRole="button"
              aria-expanded={stand === heights.length - 1}
              accessibilityLabel={label}
              onPress={() => onStand((stand + 1) % heights.length)}
            >
              <View style={styles.grabber} />
            </Pressable>
            {/* When the finger is lifted after dragging the sheet, this must not press a button in the header. */}
            <View style={held !== undefined && styles.held}>{header}</View>
          </View>
          <View style={STYLES.flx1}>{children}</View>
        </View>
      </MovingView>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { pointerEvents: 'box-none' },
  backdrop: { backgroundColor: THEME.PLACE_HOLDER },
  below: { position: 'absolute', bottom: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  beside: { position: 'absolute', bottom: 0, left: 12, width: '40%', pointerEvents: 'box-none' },
  riding: { ...moving(250, 'opacity'), position: 'absolute', right: 12, bottom: '100%', gap: 8, paddingBottom: 12, pointerEvents: 'box-none' },
  panel: {
    ...STYLES.topShadow,
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: THEME.CARD_RADIUS,
    borderTopRightRadius: THEME.CARD_RADIUS,
    backgroundColor: THEME.WHITE,
  },
  hidden: { boxShadow: 'none' },
  // Otherwise the browser scrolls the page when somebody drags the header.
  header: { touchAction: 'pan-x', userSelect: 'none' } as object,
  held: { pointerEvents: 'none' },
  grabber: { alignSelf: 'center', width: 30, height: 5, marginTop: 7, marginBottom: 12, borderRadius: 3, backgroundColor: THEME.PLACE_HOLDER },
});
