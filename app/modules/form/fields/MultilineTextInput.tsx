import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { useTextStyle } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { FieldFrame } from './FieldFrame';

interface MultilineTextInputProps {
  label: string;
  value?: string | null;
  placeholder?: string;
  onChangeText?: (text: string) => void;
  disabled?: boolean;
}

/** A free text of several lines, in any script. */
export function MultilineTextInput({ label, value, placeholder, onChangeText, disabled }: MultilineTextInputProps) {
  const textStyle = useTextStyle(styles.input);
  const [isFocused, setFocused] = useState(false);
  return (
    <FieldFrame label={label} isFocused={isFocused}>
      <TextInput
        multiline
        accessibilityLabel={label}
        value={value ?? ''}
        placeholder={placeholder}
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

const styles = StyleSheet.create({
  input: { minHeight: 75, padding: 0, fontSize: THEME.FONT_H6, textAlignVertical: 'top', outlineStyle: 'solid', outlineWidth: 0 },
});
