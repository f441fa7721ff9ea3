import { type PropsWithChildren, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Portal } from 'react-native-teleport';
import { FirstMoment } from './FirstMoment';
import { holdFocus, ownEvents } from './focus';
import { coverScreens } from './openOverlays';
import { useBackKey } from './useBackKey';

export const OVERLAY_HOST = 'overlay';

interface OverlayProps {
  visible: boolean;
  /** The back key, Escape, or the browser's back button. */
  onBack: () => void;
  role?: 'dialog' | 'alertdialog';
  label?: string;
}

/**
 * A layer over the whole app that takes all input while it is visible.
 * Its content keeps the contexts of the place where it is written, and its state
 * while it is hidden. The layer opened last lies on top.
 */
export function Overlay({ visible, onBack, role = 'dialog', label, children }: PropsWithChildren<OverlayProps>) {
  const layer = useRef<View>(null);
  useBackKey(visible, onBack);
  useLayoutEffect(() => {
    if (!visible) return;
    const release = holdFocus(layer);
    const uncover = coverScreens();
    return () => {
      uncover();
      release();
    };
  }, [visible]);

  return (
    <View style={styles.origin}>
      <Portal hostName={visible ? OVERLAY_HOST : undefined}>
        <View
          ref={layer}
          {...ownEvents}
          role={role}
          aria-label={label}
          aria-modal
          accessibilityViewIsModal
          tabIndex={-1}
          style={[styles.layer, !visible && styles.hidden]}
        >
          {children}
          {visible && <FirstMoment />}
        </View>
      </Portal>
    </View>
  );
}

const styles = StyleSheet.create({
  // Takes no room among its neighbours.
  origin: { position: 'absolute', width: 0, height: 0 },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'auto', outlineStyle: 'solid', outlineWidth: 0 },
  hidden: { display: 'none' },
});
