import { type PropsWithChildren, type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { useErrorPlace } from './errorPlaces';
import { Label } from './ManualText';

export interface FieldFrameProps {
  label?: string;
  /** Shows the mark of a required field. */
  required?: boolean;
  error?: boolean;
  /** A line under the field. */
  note?: string;
}

interface FrameProps extends FieldFrameProps {
  isFocused?: boolean;
  /** Names the line under the field, which describes it. */
  noteId?: string;
  /** The note answers to what was just typed, and is read out at once. */
  isLive?: boolean;
  right?: ReactNode;
}

/** What all fields of a card share: the label above the value, and under it what there is to say. */
export function FieldFrame({ label, required, error, note, noteId, isFocused, isLive, right, children }: PropsWithChildren<FrameProps>) {
  const field = useRef<View>(null);
  useErrorPlace(field, Boolean(error));
  return (
    <View ref={field} style={[styles.field, error && styles.wrongField, isFocused && styles.focused]}>
      <View style={styles.row}>
        <View style={styles.content}>
          {!!label && <Label label={label} required={required} style={isFocused && styles.focusedLabel} />}
          {children}
        </View>
        {right}
      </View>
      {!!note && (
        <Text nativeID={noteId} aria-live={isLive ? 'polite' : undefined} style={[styles.note, error && styles.wrong]}>
          {note}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginHorizontal: 16, paddingVertical: 10, gap: 4, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  wrongField: { borderBottomColor: THEME.RED },
  focused: { borderBottomColor: THEME.LINK },
  focusedLabel: { color: THEME.LINK },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  content: { flex: 1, gap: 2 },
  note: { fontSize: THEME.FONT_P, color: THEME.SUB_TEXT },
  wrong: { color: THEME.RED },
});
