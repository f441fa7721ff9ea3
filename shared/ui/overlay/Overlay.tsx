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
  /** Called for the back key, Escape and the browser's back button. */
  onBack: () => void;
  role?: 'dialog' | 'alertdialog';
  label?: string;
}

/**
 * A layer over the whole app that gets all input while it is visible. The content of the layer can use
 * the React contexts of the component that contains it. A hidden layer keeps its state. When several
 * layers are open, the newest one is on top.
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
  // Takes up no room in the component that contains the layer.
  origin: { position: 'absolute', width: 0, height: 0 },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'auto', outlineStyle: 'solid', outlineWidth: 0 },
  hidden: { display: 'none' },
});
