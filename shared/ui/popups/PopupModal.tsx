import { type PropsWithChildren, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLook } from '../theme/looks';
import { moving, MovingView } from '../motion/moving';
import { useEntered } from '../motion/useEntered';
import { useReducedMotion } from '../motion/useReducedMotion';
import { Overlay } from '../overlay/Overlay';
import { STYLES } from '../theme/styles';
import { THEME } from '../theme/theme';

export const ANIMATION_DURATION = 250;

export interface PopupModalHandle {
  /** Opens the pop-up, and calls back at once. */
  open(callback?: () => void): void;
  /** Closes the pop-up, and calls back when it has disappeared. If it is opened again before that, there is no call. */
  close(callback?: () => void): void;
}

interface PopupModalProps {
  ref?: Ref<PopupModalHandle>;
  /** The style of the card. */
  style?: StyleProp<ViewStyle>;
  /** The style of the area around the card, which fills the screen and decides where the card is. */
  containerStyle?: StyleProp<ViewStyle>;
  backDropColor?: string;
  /** A touch beside the card doesn't close the pop-up. The back key and Escape always do. */
  notCancelable?: boolean;
  /** Called instead of closing the pop-up when the person cancels. */
  onBackdropPress?: () => void;
  /** The name of the pop-up for screen readers. */
  label?: string;
}

/** A card over the darkened screen, above everything else. A closed pop-up keeps the state of its content. */
export function PopupModal({
  ref,
  style,
  containerStyle,
  backDropColor = THEME.PLACE_HOLDER,
  notCancelable,
  onBackdropPress,
  label,
  children,
}: PropsWithChildren<PopupModalProps>) {
  // The pop-up is still visible while it closes, so there are two states.
  const [visible, setVisible] = useState(false);
  const [isOpen, setOpen] = useState(false);
  const isUp = useEntered(visible) && isOpen;
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closing.current), []);

  const open = (callback?: () => void) => {
    clearTimeout(closing.current);
    setVisible(true);
    setOpen(true);
    callback?.();
  };

  const close = (callback?: () => void) => {
    clearTimeout(closing.current);
    setOpen(false);
    closing.current = setTimeout(() => {
      setVisible(false);
      callback?.();
    }, ANIMATION_DURATION);
  };

  const cancel = () => {
    // The pop-up is closing already, because the person has answered.
    if (!isOpen) return;
    if (onBackdropPress) onBackdropPress();
    else close();
  };

  useImperativeHandle(ref, () => ({ open, close }));

  // A card at the bottom of the screen touches its edge, and leaves room for the home indicator.
  const isSheet = StyleSheet.flatten(containerStyle)?.justifyContent === 'flex-end';
  const { bottom } = useSafeAreaInsets();
  const ownColour = getLook().hasColouredPopups && StyleSheet.flatten(style)?.backgroundColor;
  const backgroundColor = ownColour || THEME.WHITE;
  const drop = useReducedMotion() || isUp ? 0 : 100;

  return (
    <Overlay visible={visible} onBack={cancel} isAwaited={notCancelable && !!onBackdropPress} label={label}>
      <MovingView style={[StyleSheet.absoluteFill, styles.backdrop, { backgroundColor: backDropColor, opacity: isUp ? 1 : 0 }]}>
        <Pressable accessible={false} tabIndex={-1} onPress={notCancelable ? undefined : cancel} style={StyleSheet.absoluteFill} />
      </MovingView>
      <View style={[styles.container, containerStyle]}>
        <MovingView
          style={[
            style,
            styles.card,
            isSheet && [styles.sheet, { paddingBottom: bottom }],
            { backgroundColor, opacity: isUp ? 1 : 0, transform: [{ translateY: drop }] },
          ]}
        >
          {children}
        </MovingView>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  backdrop: moving(ANIMATION_DURATION, 'opacity'),
  container: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  card: {
    ...STYLES.shadowSmall,
    ...moving(ANIMATION_DURATION, 'opacity', 'transform'),
    zIndex: 999,
    minWidth: 50,
    minHeight: 50,
    maxHeight: '90%',
    borderRadius: THEME.CARD_RADIUS,
  },
  sheet: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
});
