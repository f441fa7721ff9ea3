import { type PropsWithChildren, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, useWindowDimensions, type View } from 'react-native';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { PressableScale } from '../buttons/PressableScale';
import { moving, MovingView } from '../motion/moving';
import { useEntered } from '../motion/useEntered';
import { useReducedMotion } from '../motion/useReducedMotion';
import { Overlay } from '../overlay/Overlay';
import { type HorizontalPlace, placeMenu, type VerticalPlace } from './placeMenu';
import { STYLES } from '../theme/styles';
import { THEME } from '../theme/theme';

const DURATION = 150;

export interface PopupMenuHandle {
  /** Closes the menu, and calls back when it has disappeared. */
  close(callback?: () => void): void;
}

export interface PopupMenuProps {
  ref?: Ref<PopupMenuHandle>;
  /** Draws the content of the open menu. */
  renderMenu?: () => ReactNode;
  popUpPosition?: HorizontalPlace;
  verticalPosition?: VerticalPlace;
  disable?: boolean;
  menuWidth?: number;
  menuHeight?: number;
  /** The name of the button for screen readers. */
  label?: string;
  /** The item to which the menu belongs. Screen readers need it in a list with many menus. */
  of?: string;
}

/** A button that opens a menu where it was touched, above everything else. The children are drawn as the button. */
export function PopupMenu({
  ref,
  renderMenu,
  popUpPosition,
  verticalPosition,
  disable,
  menuWidth,
  menuHeight,
  of,
  label = of ? withColon(strings('Moreoptions')) + of : strings('Moreoptions'),
  children,
}: PropsWithChildren<PopupMenuProps>) {
  const trigger = useRef<View>(null);
  const window = useWindowDimensions();
  const [touch, setTouch] = useState<{ x: number; y: number }>();
  const [size, setSize] = useState<{ width: number; height: number }>();
  const [isOpen, setOpen] = useState(false);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closing.current), []);

  const openAt = (x: number, y: number) => {
    clearTimeout(closing.current);
    setTouch({ x, y });
    setOpen(true);
  };

  const open = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    if (pageX || pageY) openAt(pageX, pageY);
    // When the button is pressed with a key, there is no touch point, so the menu opens below the button.
    else trigger.current?.measureInWindow((x, y, width, height) => openAt(x + width / 2, y + height));
  };

  const close = (callback?: () => void) => {
    clearTimeout(closing.current);
    setOpen(false);
    closing.current = setTimeout(() => {
      setTouch(undefined);
      callback?.();
    }, DURATION);
  };

  useImperativeHandle(ref, () => ({ close }));

  // The menu becomes visible only when its size is known, because its place depends on the size.
  const isUp = useEntered(!!touch) && isOpen && !!size;
  const scale = useReducedMotion() || isUp ? 1 : 0.8;

  return (
    <>
      <PressableScale
        ref={trigger}
        haptic
        disabled={disable}
        aria-haspopup="menu"
        accessibilityLabel={label}
        onPress={open}
        style={[styles.trigger, disable && styles.disabled]}
      >
        {children}
      </PressableScale>
      {touch && (
        <Overlay visible label={label} onBack={() => close()}>
          <MovingView style={[styles.backdrop, { opacity: isUp ? 1 : 0 }]}>
            <Pressable accessible={false} tabIndex={-1} onPress={() => close()} style={StyleSheet.absoluteFill} />
            <MovingView
              onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
              style={[
                styles.menu,
                { width: menuWidth, height: menuHeight, transform: [{ scale }] },
                size && placeMenu(touch, size, window, popUpPosition, verticalPosition),
              ]}
            >
              {renderMenu?.()}
            </MovingView>
          </MovingView>
        </Overlay>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  trigger: { minWidth: 44, minHeight: 44, ...STYLES.center },
  disabled: { opacity: 0.4 },
  backdrop: { ...StyleSheet.absoluteFill, ...moving(DURATION, 'opacity'), backgroundColor: THEME.PLACE_HOLDER },
  menu: { position: 'absolute', ...moving(DURATION, 'transform') },
});
