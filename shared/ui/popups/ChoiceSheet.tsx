import type { PropsWithChildren, Ref } from 'react';
import { StyleSheet } from 'react-native';
import { getLook } from '../theme/looks';
import { useOrientation } from '../screen/OrientationProvider';
import { PopupModal, type PopupModalHandle } from './PopupModal';
import { STYLES } from '../theme/styles';

/** A pop-up in which the person chooses something: at the bottom of the screen on phones, and a small box on larger screens. */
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
