import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';

interface LabelProps {
  label?: string;
  required?: boolean;
  style?: StyleProp<TextStyle>;
}

/** The name of a field, with the mark of a required one, which screen readers hear from the field itself. */
export const Label = ({ label, required, style }: LabelProps) => (
  <Text style={[styles.label, style]}>
    {label}
    {required && (
      <Text aria-hidden style={STYLES.star}>
        {'\u00a0*'}
      </Text>
    )}
  </Text>
);

interface ManualTextProps extends Omit<LabelProps, 'style'> {
  labelStyle?: StyleProp<TextStyle>;
  error?: boolean;
}

/** The label above a control that is no row: a list of dates, a file. */
export const ManualText = ({ label, required, error, labelStyle }: ManualTextProps) => (
  <Text weight="bold" style={[styles.heading, error && styles.wrong, labelStyle]}>
    {label}
    {required && <Text style={STYLES.star}>{'\u00a0*'}</Text>}
  </Text>
);

const styles = StyleSheet.create({
  label: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
  heading: { fontSize: THEME.FONT_H6, paddingHorizontal: 16, paddingTop: 16 },
  wrong: { color: THEME.RED },
});
