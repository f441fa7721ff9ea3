/*
 * Draws the hook at the lower corner of a bubble, on the left for received messages and on the
 * right for one's own. There is one shape, and the left side mirrors it. The fills are the same
 * theme colours that `MessageBubble` uses as backgrounds, so both must change together or the hook
 * stands out.
 */
import { StyleSheet, View } from 'react-native';
import { Path, type SvgProps, Svg } from '@/platform/drawing';
import { THEME } from '@/shared/ui/theme/theme';
import { useMessage } from './messageContext';

const HOOK =
  'M886.65 0v373.47c0 135.63 71.17 261.87 188.26 330.33 1.69.99 3.39 1.97 5.09 2.94-178.89-2.26-316.54-49.07-418.67-134.23-79.1 84.45-188.37 124.32-315.2 138.22H0V0h886.65z';

/**
 * `fill` is taken out of the props because it belongs on the path; `rest` comes last and may
 * replace the size.
 */
const Tail = ({ fill, ...rest }: SvgProps) => (
  <Svg viewBox="0 0 1080 710.73" width={20} height={20} {...rest}>
    <Path d={HOOK} fill={fill} />
  </Svg>
);

/**
 * The fill follows the spread, so a caller can't replace it.
 */
const ChatActive = (props: SvgProps) => <Tail {...props} fill={THEME.BUBBLE} />;
const ChatWhite = (props: SvgProps) => <Tail {...props} fill={THEME.WHITE} />;

/** The small corner of the bubble that points to its author. */
export function BubbleTail() {
  const { isReceiver } = useMessage();
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={[styles.tail, isReceiver ? styles.left : styles.right]}>
      {isReceiver ? <ChatWhite /> : <ChatActive />}
    </View>
  );
}

/**
 * `scaleX: -1` does the mirroring.
 */
const styles = StyleSheet.create({
  tail: { position: 'absolute', bottom: -2, width: 20, height: 20, pointerEvents: 'none' },
  right: { right: -2, transform: [{ scale: 1.2 }] },
  left: { left: -2, transform: [{ scale: 1.2 }, { scaleX: -1 }] },
});
