/*
 * Draws a text area inside the frame that the fields of a card share. The parent holds the text
 * and gets it through `onChangeText` just as the text field reports it, with no filter for
 * characters. The only state here is the focus, which colours the label and the line of the frame.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Text, useTextStyle } from '@/shared/ui/texts/Text';
import { TextField } from '@/shared/ui/texts/TextField';
import { THEME } from '@/shared/ui/theme/theme';
import { FieldFrame } from './FieldFrame';
import { inSentence } from './inSentence';

interface MultilineTextInputProps {
  label: string;
  /** A line under the label. */
  memo?: string;
  /**
   * Null and a missing value are shown as empty text, so the field stays under the parent's
   * control.
   */
  value?: string | null;
  /**
   * When left out, a request to enter the label's subject is shown. An empty string counts as
   * given and leaves the field blank.
   */
  placeholder?: string;
  onChangeText?: (text: string) => void;
  disabled?: boolean;
  /** Whether this is the first field of its card. */
  isTop?: boolean;
  /** Leaves more space above the label. */
  smallLabel?: boolean;
}

/** A free text of several lines, in any script. */
export function MultilineTextInput({ label, memo, value, placeholder, onChangeText, disabled, isTop, smallLabel }: MultilineTextInputProps) {
  const textStyle = useTextStyle(styles.input);
  const [isFocused, setFocused] = useState(false);
  return (
    <FieldFrame label={label} isFocused={isFocused} addStyles={[isTop && styles.top, smallLabel && styles.room]}>
      {!!memo && <Text style={styles.memo}>{memo}</Text>}
      <TextField
        multiline
        autoCapitalize="sentences"
        accessibilityLabel={label}
        value={value ?? ''}
        placeholder={placeholder ?? `${strings('Pleaseenter')} ${inSentence(label)}`}
        placeholderTextColor={THEME.SUB_TEXT}
        onChangeText={onChangeText}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        editable={!disabled}
        style={textStyle}
      />
    </FieldFrame>
  );
}

/**
 * The frame applies `addStyles` last, so `room` raises the space above the label from 10 to 22,
 * while the space below stays 10.
 */
const styles = StyleSheet.create({
  top: { borderTopWidth: 1, borderTopColor: THEME.BORDER },
  room: { paddingTop: 22 },
  memo: { fontSize: THEME.FONT_P, color: THEME.SUB_TEXT },
  input: { minHeight: 75, padding: 0, fontSize: THEME.FONT_H6, textAlignVertical: 'top', outlineStyle: 'solid', outlineWidth: 0 },
});
