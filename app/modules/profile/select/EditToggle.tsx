/*
 * Draws a single button whose label and action both follow isEdit in the shared selection.
 * SelectionMark, ProfileItem and MultiDeleteBar read the same flag, so one press here switches the
 * rows and the bar together.
 */
import { StyleSheet } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useSelection, useSelectProfileContext } from './selection';

/** Starts and ends the mode in which profiles are ticked. */
export function EditToggle() {
  const { beginEdit, endEdit } = useSelectProfileContext();
  const isEdit = useSelection((selection) => selection.isEdit);
  return (
    <PressableScale onPress={isEdit ? endEdit : beginEdit} style={styles.button}>
      <Text style={styles.text}>{strings(isEdit ? 'done' : 'edit').trim()}</Text>
    </PressableScale>
  );
}

/**
 * The minimum of 44 keeps the button easy to hit when a translated label is short.
 */
const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  text: { fontSize: THEME.FONT_H6, color: THEME.LINK },
});
