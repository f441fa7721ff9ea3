import { type PropsWithChildren, useMemo, useState } from 'react';
import { PanResponder, Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { impactLight } from '@/platform/haptics';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { STYLES } from '@/shared/ui/theme/styles';
import { THEME } from '@/shared/ui/theme/theme';
import { useIsOpen } from '../room/chatRoom';
import { useMessage } from './messageContext';
import { ReplyButton } from './ReplyButton';
import { useReply } from './useReply';

/** When a message is pulled this far, it gets answered. */
const THRESHOLD = 50;
const FARTHEST = 64;

const isOfMouse = (event: object) => 'type' in event && String(event.type).startsWith('mouse');

/** Pulling a message to the left starts an answer. The badge behind the message grows with the pull. */
export function MessageSwipeable({ children }: PropsWithChildren) {
  const { isReceiver } = useMessage();
  const isOpen = useIsOpen();
  const reply = useReply();
  const [offset, setOffset] = useState(0);
  const [isNear, setNear] = useState(false);
  const pull = useMemo(
    () =>
      PanResponder.create({
        // Not with a mouse, where the same movement selects text.
        onMoveShouldSetPanResponder: ({ nativeEvent }, { dx, dy }) => dx < -10 && -dx > 2 * Math.abs(dy) && !isOfMouse(nativeEvent),
        onPanResponderTerminationRequest: () => false,
        // The row follows at half the pace of the finger.
        onPanResponderMove: (_event, { dx }) => setOffset(Math.min(FARTHEST, Math.max(0, -dx / 2))),
        onPanResponderRelease: (_event, { dx }) => {
          setOffset(0);
          if (-dx / 2 < THRESHOLD) return;
          impactLight();
          reply();
        },
        onPanResponderTerminate: () => setOffset(0),
      }),
    [reply],
  );
  const mouse = { onMouseEnter: () => setNear(true), onMouseLeave: () => setNear(false) };
  return (
    <View {...(isOpen && pull.panHandlers)} {...(Platform.OS === 'web' && mouse)} style={styles.row}>
      {offset > 0 && (
        <View style={[styles.badge, { transform: [{ scale: Math.min(1, offset / THRESHOLD) }] }]}>
          <Glyph name="arrow-undo" size={16} color={THEME.WHITE} />
        </View>
      )}
      <MovingView style={[styles.message, isReceiver && styles.received, offset === 0 && moving(150, 'transform'), { transform: [{ translateX: -offset }] }]}>
        <View style={styles.room}>{Platform.OS === 'web' && isOpen && <ReplyButton isNear={isNear} onPress={reply} />}</View>
        <View style={styles.bubble}>{children}</View>
      </MovingView>
    </View>
  );
}

const styles = StyleSheet.create({
  // Tells the browser to leave sideways movements to the row.
  row: { justifyContent: 'center', touchAction: 'pan-y' } as ViewStyle,
  message: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  received: { flexDirection: 'row-reverse' },
  room: { width: 44 },
  bubble: { flexShrink: 1, maxWidth: 325 },
  badge: { ...STYLES.center, position: 'absolute', right: 8, width: 32, height: 32, borderRadius: 16, backgroundColor: THEME.BLACK_AL },
});
