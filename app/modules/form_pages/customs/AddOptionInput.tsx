/*
 * Draws a title and a quiet button below it, and keeps no state: the list and what a press does to
 * it belong to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/shared/ui/buttons/Button';
import { RequiredMark } from '@/shared/ui/texts/RequiredMark';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface AddOptionInputProps {
  title?: string;
  required?: boolean;
  /** The label of the button. */
  label?: string;
  onPress?: () => void;
}

/** A title with a button that adds something to a list. */
export const AddOptionInput = ({ title = '', required, label = '', onPress }: AddOptionInputProps) => (
  <View style={styles.row}>
    <Text style={styles.title}>
      {title}
      {required && <RequiredMark />}
    </Text>
    <Button label={label} kind="quiet" onPress={onPress} style={styles.button} />
  </View>
);

/**
 * A View stacks its children and stretches them by default, so `flex-start` keeps the button from
 * filling the whole width.
 */
const styles = StyleSheet.create({
  row: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  title: { fontSize: THEME.FONT_H6 },
  button: { alignSelf: 'flex-start' },
});
