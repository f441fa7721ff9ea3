import { type PropsWithChildren, type ReactNode, useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PressableScale, type PressableScaleProps } from '@/shared/ui/buttons/PressableScale';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useErrorPlace } from './errorPlaces';
import { Label } from './ManualText';

export interface FieldFrameProps {
  label?: string;
  /** Shows the mark of a required field. */
  required?: boolean;
  error?: boolean;
  /** A line under the field. */
  note?: string;
  noteColor?: string;
  labelStyle?: StyleProp<TextStyle>;
  boldLabel?: boolean;
  /** Whether this is the last field of its card, which has no line under it. */
  isBottom?: boolean;
  addStyles?: StyleProp<ViewStyle>;
}

interface FrameProps extends FieldFrameProps {
  isFocused?: boolean;
  /** The id of the line under the field, which describes the field to screen readers. */
  noteId?: string;
  /** Makes the field a button. The line under the field stays outside the button, and describes it to screen readers. */
  button?: PressableScaleProps & { 'aria-describedby'?: string };
  /** Whether the note is about the text that was just typed. Then screen readers read it out at once. */
  isLive?: boolean;
  right?: ReactNode;
}

/** The parts that all fields of a card share: the label above the value, and a note under it. */
export function FieldFrame({
  label,
  required,
  error,
  note,
  noteColor,
  labelStyle,
  boldLabel,
  isBottom,
  addStyles,
  noteId,
  isFocused,
  button,
  isLive,
  right,
  children,
}: PropsWithChildren<FrameProps>) {
  const field = useRef<View>(null);
  const Row = button ? PressableScale : View;
  useErrorPlace(field, Boolean(error));
  return (
    <View ref={field} style={[styles.field, error && styles.wrongField, isFocused && styles.focused, isBottom && styles.last, addStyles]}>
      <Row {...button} style={styles.row}>
        <View style={styles.content}>
          {!!label && (
            <Label label={label} required={required} weight={boldLabel ? 'bold' : undefined} style={[isFocused && styles.focusedLabel, labelStyle]} />
          )}
          {children}
        </View>
        {right}
      </Row>
      {!!note && (
        <Text nativeID={noteId} aria-live={isLive ? 'polite' : undefined} style={[styles.note, !!noteColor && { color: noteColor }, error && styles.wrong]}>
          {note}
        </Text>
      )}
    </View>
  );
}

/** Marks a wrong field, so that people find it at a glance. */
export const WrongSign = () => <Glyph name="information-circle-outline" size={THEME.FONT_H3} color={THEME.RED} />;

const styles = StyleSheet.create({
  field: { marginHorizontal: 16, paddingVertical: 10, gap: 4, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  wrongField: { borderBottomColor: THEME.RED },
  focused: { borderBottomColor: THEME.LINK },
  last: { borderBottomWidth: 0 },
  focusedLabel: { color: THEME.LINK },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  content: { flex: 1, gap: 2 },
  note: { fontSize: THEME.FONT_P, color: THEME.SUB_TEXT },
  wrong: { color: THEME.RED },
});
