/*
 * Draws a text field in the shared frame and decides which message stands under it. Typed text
 * passes through `take` inside `useTypedText`, and the parent's `onChangeText` is handed to that
 * hook, not to the field. The hook gives back the properties that drive the field, and tells
 * whether something was refused. The same message serves as the visible note and as the hint for
 * screen readers.
 */
import { useId, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text, useTextStyle } from '@/shared/ui/texts/Text';
import { TextField, type TextFieldHandle } from '@/shared/ui/texts/TextField';
import { THEME } from '@/shared/ui/theme/theme';
import { toFieldText } from '@/shared/utilities/texts';
import { FieldFrame, WrongSign } from './FieldFrame';
import { inSentence } from './inSentence';
import type { ManualInputProps } from './ManualInput.types';
import { useTypedText } from './useTypedText';

type TextRowProps = Omit<ManualInputProps, 'option' | 'onOption' | 'rightIcon' | 'image' | 'onImage'>;

/** A text field. Accents and other marks become plain letters. The field refuses characters outside its set, and says so. */
export function TextRow({ isBottom, addStyles, containerStyle, labelStyle, boldLabel, noteColor, ...row }: TextRowProps) {
  // The properties fall into three groups: those for the frame, those that are worked out here,
  // and the rest, which goes to the text field.
  const {
    label = '',
    value,
    placeholder,
    required,
    requiredNote,
    error,
    errorText,
    note,
    disabled,
    isReview,
    noDotCenter,
    prefix,
    loading,
    font,
    ...rest
  } = row;
  // These must not reach the field directly: the first three belong to the hook, and the focus
  // handlers are called from the ones below.
  const { stringType, spell, onChangeText, onFocus, onBlur, ...input } = rest;
  const field = useRef<TextFieldHandle>(null);
  const noteId = useId();
  const [isFocused, setFocused] = useState(false);
  // A number becomes text, so 0 shows as "0" and not as an empty field.
  const text = value == null ? '' : String(value);
  // Serves both the hook and the preview in the note, so the preview is just what the field will
  // keep.
  const take = (typed: string) => toFieldText(typed, stringType, spell);
  const { isRefused, input: typing } = useTypedText({ field, text, take, onTaken: onChangeText });
  const textStyle = useTextStyle(styles.input, text ? 'semi' : undefined);
  const name = inSentence(label);
  // Empty when there is text but no explanation, so that the message falls back to the note. Text
  // of spaces alone counts as missing and gets the request to enter something.
  const wrongText = errorText || (text.trim() ? '' : `${strings('Pleaseenter')} ${name}`);
  // Without a label the name may be empty. Dropping empty parts avoids a double space in the
  // sentence.
  const refusal = [strings('Pleaseenter'), name, strings('usingEnglishlanguageonly')].filter(Boolean).join(' ');
  // While somebody types a name, the note shows how the name will be written.
  const isOpen = stringType === 'name' && typing.value.toUpperCase() !== take(typing.value);
  // The first reason that applies wins: refused characters, then the preview of a name, then the
  // error, then the plain note. During the preview an error still colours the field, but its text
  // waits.
  const message = isRefused ? refusal : isOpen ? take(typing.value) || note : error ? wrongText || note : note;
  // Refused characters colour the field and its note, but the sign at the end appears only for
  // `error`.
  const isWrong = isRefused || error;
  // Both states block typing and the touch on the row. Only `disabled` also empties the default
  // placeholder.
  const isFixed = disabled || isReview;

  // The order of the properties on the text field matters, as later ones win. A given placeholder
  // replaces the default one, and what the hook returns comes after the caller's `input`, so the
  // caller can't replace the text that the hook controls.
  return (
    // A touch anywhere in the row puts the cursor into the field.
    <Pressable accessible={false} tabIndex={-1} disabled={isFixed} onPress={() => field.current?.focus()}>
      <FieldFrame
        {...{ label, labelStyle, noteColor, noteId, isBottom, isFocused }}
        boldLabel={boldLabel || input.multiline}
        addStyles={[addStyles, containerStyle]}
        required={(required || requiredNote) && !noDotCenter}
        error={isWrong}
        note={message}
        isLive={isRefused}
        right={
          <>
            {error && <WrongSign />}
            {loading && <Spinner size={THEME.FONT_H3} color={THEME.TEXT} />}
          </>
        }
      >
        <View style={STYLES.rows}>
          {prefix !== undefined && (
            <Text weight="semi" style={styles.prefix}>
              {prefix}
            </Text>
          )}
          <TextField
            placeholder={disabled ? '' : strings(required ? 'required' : 'optional')}
            {...input}
            {...(placeholder !== undefined && { placeholder })}
            {...{ 'aria-describedby': message && noteId, 'aria-invalid': isWrong, 'aria-required': required }}
            ref={field}
            accessibilityLabel={label || input.accessibilityLabel}
            accessibilityHint={message}
            placeholderTextColor={error ? THEME.RED : THEME.SUB_TEXT}
            {...typing}
            editable={!isFixed}
            onFocus={(event) => {
              setFocused(true);
              onFocus?.(event);
            }}
            onBlur={(event) => {
              setFocused(false);
              // This handler stands after `typing` and so replaces the hook's own `onBlur`, which
              // has to be called by hand. The hook gets the event before the caller does.
              typing.onBlur?.(event);
              onBlur?.(event);
            }}
            style={[textStyle, input.multiline && styles.lines, input.style, font, text === '' && styles.placeholder]}
          />
        </View>
      </FieldFrame>
    </Pressable>
  );
}

/**
 * `minWidth: 0` lets the input shrink beside a prefix in the browser. `placeholder` comes last in
 * the field's list of styles, so that it overrides capitals set by `font` or `input.style` while
 * there is no text.
 */
const styles = StyleSheet.create({
  // Safari zooms the page when a focused field has smaller letters.
  input: { flex: 1, minWidth: 0, padding: 0, fontSize: THEME.FONT_H6, outlineStyle: 'solid', outlineWidth: 0 },
  lines: { minHeight: 100, textAlignVertical: 'top' },
  // Only typed text is shown in capitals, not the placeholder.
  placeholder: { textTransform: 'none' },
  prefix: {
    fontSize: THEME.FONT,
    color: THEME.BLUE_LABEL,
    backgroundColor: THEME.LIGHT_BLUE,
    borderRadius: THEME.RADIUS,
    paddingHorizontal: 8,
    marginRight: 8,
  },
});
