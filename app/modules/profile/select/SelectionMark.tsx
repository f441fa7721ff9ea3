/*
 * Draws the tick mark at the start of a row from two values of the shared selection: isEdit opens
 * the room for it, and the presence of the key in selectedItemKeys picks the icon.
 */
import { StyleSheet } from 'react-native';
import { ConditionView } from '@/shared/ui/ConditionView';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { THEME } from '@/shared/ui/theme/theme';
import { useSelection } from './selection';

/**
 * In edit mode the mark is 28 + 12 = 40 wide, which leaves a gap of 12 before the portrait.
 */
const SIZE = 28;

/** A mark that slides in while profiles are being ticked, and shows whether this profile is ticked. */
export function SelectionMark({ profileKey }: { profileKey: string }) {
  const isEdit = useSelection((selection) => selection.isEdit);
  const isTicked = useSelection(({ selectedItemKeys }) => selectedItemKeys.includes(profileKey));
  return (
    <MovingView style={[styles.mark, { width: isEdit ? SIZE + 12 : 0, opacity: isEdit ? 1 : 0 }]}>
      <ConditionView condition={isTicked} primary>
        <Glyph name="radio-button-off-outline" size={SIZE} color={THEME.SUB_TEXT} />
      </ConditionView>
      <ConditionView condition={isTicked}>
        <Glyph name="radio-button-on-outline" size={SIZE} color={THEME.LINK} />
      </ConditionView>
    </MovingView>
  );
}

/**
 * The icon keeps its full size while the width changes, so the overflow has to be cut off.
 */
const styles = StyleSheet.create({ mark: { ...moving(150, 'width', 'opacity'), height: SIZE, overflow: 'hidden' } });
