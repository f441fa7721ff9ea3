/*
 * Shows a bar with two buttons over the foot of the list, driven by the shared selection. Deleting
 * hands the ticked keys to onRemove, while cancelling only ends the edit mode.
 */
import { StyleSheet } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Button } from '@/shared/ui/buttons/Button';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { outOfReach } from '@/shared/ui/overlay/outOfReach';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { THEME } from '@/shared/ui/theme/theme';
import { useSelection, useSelectProfileContext } from './selection';

/** The bar to delete the ticked profiles. It appears at the foot of the list with the first tick. */
export function MultiDeleteBar({ onRemove }: { onRemove: (keys: readonly string[]) => void }) {
  const { endEdit, selectedItemKeys } = useSelectProfileContext();
  const isShown = useSelection((selection) => selection.isEdit && selection.selectedItemKeys.length > 0);

  const remove = () => {
    // The keys are read before endEdit, so that what goes to onRemove doesn't depend on what
    // ending the mode does to the ticks.
    const keys = selectedItemKeys();
    endEdit();
    onRemove(keys);
  };

  // The hidden bar stays mounted, transparent and 100 lower, so that it can move both ways.
  // Without pointerEvents 'none' it would still catch touches meant for the rows beneath.
  return (
    <MovingView
      {...outOfReach(!isShown)}
      style={[styles.bar, { opacity: isShown ? 1 : 0, transform: [{ translateY: isShown ? 0 : 100 }], pointerEvents: isShown ? 'auto' : 'none' }]}
    >
      <SafeArea edges="safeBottom" style={styles.card}>
        <Button kind="destructive" label={strings('Delete')} onPress={remove} style={styles.button} />
        <Button kind="quiet" label={strings('Cancel')} onPress={endEdit} style={styles.button} />
      </SafeArea>
    </MovingView>
  );
}

/**
 * An absolute bar takes no room in the layout, which is why ProfileList makes its footer 160 high
 * while there are ticks.
 */
const styles = StyleSheet.create({
  bar: { ...moving(200, 'opacity', 'transform'), position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 10 },
  button: { width: '100%', maxWidth: 420 },
  card: {
    ...STYLES.topShadow,
    alignItems: 'center',
    gap: 8,
    padding: 16,
    borderTopLeftRadius: THEME.CARD_RADIUS,
    borderTopRightRadius: THEME.CARD_RADIUS,
    backgroundColor: THEME.WHITE,
  },
});
