import { StyleSheet } from 'react-native';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface NoteProps {
  children: string;
  /** Whether the field that the note explains has an error. */
  error?: boolean;
}

/** An explanation between the fields of a card. */
export const Note = ({ children, error }: NoteProps) => <Text style={[styles.note, error && styles.wrong]}>{children}</Text>;

const styles = StyleSheet.create({
  note: { fontSize: THEME.FONT_P, color: THEME.SUB_TEXT, paddingHorizontal: 16, paddingVertical: 12 },
  wrong: { color: THEME.RED },
});
