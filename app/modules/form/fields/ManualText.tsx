import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import type { FontWeight } from '@/shared/ui/fonts/fonts';
import { RequiredMark } from '@/shared/ui/texts/RequiredMark';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface LabelProps {
  label?: string;
  required?: boolean;
  weight?: FontWeight;
  style?: StyleProp<TextStyle>;
}

/** The name of a field, with the mark of a required field. Screen readers don't read the mark here, since the field itself says that it is required. */
export const Label = ({ label, required, weight, style }: LabelProps) => (
  <Text weight={weight} style={[styles.label, style]}>
    {label}
    {required && <RequiredMark aria-hidden />}
    {/* Separates label and value for programs that read the field as one text. */}{' '}
  </Text>
);

interface ManualTextProps {
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  required?: boolean;
  /** Adds the mark of a required field as well. */
  requiredNote?: boolean;
  error?: boolean;
  /** A line under the label. When there is an `errorText`, that text shows instead. */
  note?: string;
  noteColor?: string;
  errorText?: string;
}

/** The label above a control that isn't a row, such as a list of dates or a file. */
export const ManualText = ({ label, labelStyle, required, requiredNote, error, note, noteColor = THEME.SUB_TEXT, errorText }: ManualTextProps) => (
  <>
    <Text weight="bold" style={[styles.heading, error && styles.wrong, labelStyle]}>
      {label}
      {(required || requiredNote) && <RequiredMark />}
    </Text>
    {!!note && <Text style={[styles.note, { color: noteColor }, error && styles.wrong]}>{errorText || note}</Text>}
  </>
);

const styles = StyleSheet.create({
  label: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
  heading: { fontSize: THEME.FONT_H6, paddingHorizontal: 16, paddingTop: 16 },
  note: { fontSize: THEME.FONT_P, paddingHorizontal: 16, paddingTop: 4 },
  wrong: { color: THEME.RED },
});
