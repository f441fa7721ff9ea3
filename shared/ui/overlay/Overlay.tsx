import { type PropsWithChildren, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Portal } from 'react-native-teleport';
import { useFirstMoment } from './FirstMoment';
import { holdFocus, ownEvents } from './focus';
import { coverScreens } from './openOverlays';
import { useBackKey } from './useBackKey';
import { useIsInFront } from './useIsInFront';

export const OVERLAY_HOST = 'overlay';

interface OverlayProps {
  visible: boolean;
  /** Identifies what is shown, if the layer shows one thing after the other. */
  of?: number;
  /** Called for the back key, Escape and the browser's back button, and when another screen comes in front. */
  onBack: () => void;
  /** Something needs the person's answer. So the layer stays open when another screen comes in front, and waits for its own screen. */
  isAwaited?: boolean;
  role?: 'dialog' | 'alertdialog';
  label?: string;
  /** The `id` of the text that screen readers read out after the label. */
  describedBy?: string;
}

/**
 * A layer over the whole app that gets all input while it is visible. The content of the layer can use
 * the React contexts of the component that contains it. A hidden layer keeps its state. When several
 * layers are open, the newest one is on top. The layer belongs to the screen that contains it, and is never
 * over another one.
 */
export function Overlay({ visible, of, onBack, isAwaited, role = 'dialog', label, describedBy, children }: PropsWithChildren<OverlayProps>) {
  const layer = useRef<View>(null);
  const isInFront = useIsInFront();
  const isShown = visible && isInFront;
  const leave = useEffectEvent(() => {
    if (visible && !isAwaited) onBack();
  });
  useEffect(() => {
    if (!isInFront) leave();
  }, [isInFront]);
  useBackKey(isShown, onBack);
  const firstMoment = useFirstMoment({ of, isInSight: isShown });
  useLayoutEffect(() => {
    if (!isShown) return;
    const release = holdFocus(layer);
    const uncover = coverScreens();
    return () => {
      uncover();
      release();
    };
  }, [isShown]);

  return (
    <View style={styles.origin}>
      <Portal hostName={isShown ? OVERLAY_HOST : undefined}>
        <View
          ref={layer}
          {...ownEvents}
          {...firstMoment}
          role={role}
          aria-label={label}
          {...{ 'aria-describedby': describedBy }}
          aria-modal
          accessibilityViewIsModal
          tabIndex={-1}
          style={[styles.layer, !isShown && styles.hidden]}
        >
          {children}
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
