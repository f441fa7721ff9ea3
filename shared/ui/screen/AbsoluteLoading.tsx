/*
 * Draws a layer with a spinner and an optional text that takes the touches meant for what lies
 * under it. AbsoluteLoading builds the layer and then decides where it goes: straight into the
 * parent, into the overlay host through a portal, or nowhere. LoadingOverlay is the same layer
 * with the portal as its default.
 */
import { StyleSheet, View } from 'react-native';
import { Portal } from 'react-native-teleport';
import { strings } from '@/shared/i18n/catalogue';
import { BlurAndView } from '../pictures/BlurAndView';
import { moving, MovingView } from '../motion/moving';
import { useEntered } from '../motion/useEntered';
import { OVERLAY_HOST } from '../overlay/Overlay';
import { useIsInFront } from '../overlay/useIsInFront';
import { Spinner } from './Spinner';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';

interface AbsoluteLoadingProps {
  blur?: boolean;
  /**
   * Without a label no text is drawn, but screen readers still hear the general loading text.
   */
  label?: string;
  size?: 'small' | 'large';
  backdropColor?: string;
  /** Covers the whole app instead of the parent, while the parent's screen is in front. */
  isPortal?: boolean;
}

/** Covers its parent while work is running there, so that nothing below can be pressed. */
export function AbsoluteLoading({ blur, label = '', size = 'large', backdropColor = THEME.PLACE_HOLDER, isPortal }: AbsoluteLoadingProps) {
  const entered = useEntered();
  const isInFront = useIsInFront();
  const overlay = (
    <MovingView
      role="progressbar"
      aria-label={label || strings('loading')}
      aria-live="polite"
      style={[styles.overlay, { backgroundColor: backdropColor, opacity: entered ? 1 : 0 }]}
    >
      {blur && <BlurAndView style={StyleSheet.absoluteFill} />}
      <View style={styles.panel}>
        <Spinner size={size} color={THEME.WHITE} />
        {!!label && <Text style={styles.label}>{label}</Text>}
      </View>
    </MovingView>
  );
  // The returns stand below both hooks, because React needs the same hooks in the same order even
  // when isPortal changes.
  if (!isPortal) return overlay;
  // A portal draws outside the parent's screen, so without this check a busy screen further back
  // would cover the one in front.
  if (!isInFront) return null;
  return (
    <View style={styles.origin}>
      <Portal hostName={OVERLAY_HOST}>{overlay}</Portal>
    </View>
  );
}

/** Covers the whole app while a list or a form is busy. */
export function LoadingOverlay({ size, isPortal = true }: Pick<AbsoluteLoadingProps, 'size' | 'isPortal'>) {
  return <AbsoluteLoading size={size} isPortal={isPortal} />;
}

const styles = StyleSheet.create({
  origin: { position: 'absolute', width: 0, height: 0 },
  overlay: { ...StyleSheet.absoluteFill, ...STYLES.center, ...moving(350, 'opacity'), zIndex: 9999, pointerEvents: 'auto' },
  panel: { padding: 20, gap: 12, borderRadius: THEME.APPLE_CARD_RADIUS, backgroundColor: THEME.VEIL },
  label: { fontSize: THEME.FONT_H6, color: THEME.WHITE, textAlign: 'center' },
});
