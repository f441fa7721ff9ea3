import type { PropsWithChildren, Ref } from 'react';
import { StyleSheet } from 'react-native';
import { getLook } from '../theme/looks';
import { useOrientation } from '../screen/OrientationProvider';
import { PopupModal, type PopupModalHandle } from './PopupModal';
import { STYLES } from '../theme/styles';

/** The frame in which something is chosen: at the foot of a phone's screen, a small box on a larger one. */
export function ChoiceSheet({ ref, label, children }: PropsWithChildren<{ ref?: Ref<PopupModalHandle>; label?: string }>) {
  const { isTablet, isFoldable } = useOrientation();
  const isWide = isTablet || isFoldable;
  return (
    <PopupModal
      ref={ref}
      label={label}
      notCancelable={getLook().hasFirmChoices}
      containerStyle={isWide ? STYLES.center : styles.bottom}
      style={isWide && styles.box}
    >
      {children}
    </PopupModal>
  );
}

const styles = StyleSheet.create({ bottom: { justifyContent: 'flex-end' }, box: { width: 380 } });
