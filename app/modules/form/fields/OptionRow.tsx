import { useId } from 'react';
import { StyleSheet } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/Glyph';
import { PressableScale } from '@/shared/ui/PressableScale';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { FieldFrame } from './FieldFrame';
import { inSentence } from './inSentence';
import type { ManualInputProps } from './ManualInput.types';

type OptionRowProps = Pick<ManualInputProps, 'label' | 'value' | 'placeholder' | 'required' | 'requiredNote' | 'error' | 'errorText' | 'note' | 'disabled'> & {
  onPress?: () => void;
};

/** Shows what was chosen, and opens the choice. */
export function OptionRow({ label = '', value, placeholder, required, requiredNote, error, errorText, note, disabled, onPress }: OptionRowProps) {
  const noteId = useId();
  const isEmpty = value == null || value === '';
  const isWrong = error && (isEmpty || Boolean(errorText));
  const shown = isEmpty ? (placeholder ?? strings(required ? 'required' : 'optional')) : String(value);
  const message = isWrong ? errorText || `${strings('choose')} ${inSentence(label)}` : note;
  return (
    <PressableScale
      disabled={disabled}
      onPress={onPress}
      accessibilityLabel={`${label}, ${shown}`}
      accessibilityHint={message}
      {...{ 'aria-describedby': message && noteId }}
    >
      <FieldFrame
        label={label}
        required={required || requiredNote}
        error={isWrong}
        note={message}
        noteId={noteId}
        right={!disabled && <Glyph name="chevron-forward" size={18} color={THEME.SUB_TITLE} />}
      >
        <Text weight={isEmpty ? undefined : 'semi'} style={[styles.value, isEmpty && styles.empty]}>
          {shown}
        </Text>
      </FieldFrame>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  value: { fontSize: THEME.FONT_H6 },
  empty: { color: THEME.SUB_TEXT },
});
