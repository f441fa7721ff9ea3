/*
 * Draws a boxed text field with its title, required mark, error note and icon. What is typed
 * passes through `take` inside `useTypedText`, which hands accepted text to `onChangeText`; the
 * parent must send it back as `subTitle`, or the field won't keep it. One message is worked out
 * per drawing from the refusal and the error props, and serves both as visible note and as
 * accessibility hint.
 */
import { useId, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { RequiredMark } from '@/shared/ui/texts/RequiredMark';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text, useTextStyle } from '@/shared/ui/texts/Text';
import { TextField, type TextFieldHandle } from '@/shared/ui/texts/TextField';
import { THEME } from '@/shared/ui/theme/theme';
import { toFieldText } from '@/shared/utilities/texts';
import { useErrorPlace } from './errorPlaces';
import { inSentence } from './inSentence';
import { useTypedText } from './useTypedText';

interface TitleTextInputProps {
  title: string;
  /** The text in the field. */
  subTitle?: string | null;
  placeHolder?: string;
  isRequire?: boolean;
  isError?: boolean;
  /** Explains what is wrong and what to do. An empty field needs no such text. */
  errorText?: string;
  valueFont?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  disable?: boolean;
  onChangeText?: (text: string) => void;
}

/**
 * A null result refuses the typed text: `onChangeText` isn't called, so the form keeps its earlier
 * value.
 */
const take = (typed: string) => toFieldText(typed, 'document');

/** A field in a box, for the most important value: the number of a passport. */
export function TitleTextInput({
  title,
  subTitle,
  placeHolder = title,
  isRequire,
  isError,
  errorText,
  valueFont,
  containerStyle,
  disable,
  onChangeText,
}: TitleTextInputProps) {
  const box = useRef<View>(null);
  // On the web, `useTypedText` adds a listener to this element in an effect, so the `TextField`
  // must be there from the first drawing on.
  const field = useRef<TextFieldHandle>(null);
  const [isFocused, setFocused] = useState(false);
  const noteId = useId();
  // Only `isError` registers the box. A refused text shows its message without making the box a
  // place to scroll to.
  useErrorPlace(box, Boolean(isError));
  const { isRefused, input } = useTypedText({ field, text: subTitle ?? '', take, onTaken: onChangeText });
  // An error on an empty field titled "Passport Number" gives the translated "Pleaseenter"
  // followed by "passport number". A filled field without `errorText` turns red but has no
  // message.
  const missing = isError && (errorText || (!subTitle && `${strings('Pleaseenter')} ${inSentence(title)}`));
  // A refusal comes first, even when the parent reports no error.
  const message = isRefused ? strings('PleaseenterpassportusingEnglishlanguageonly') : missing;
  // `valueFont` waits for a value, so the placeholder keeps the usual font.
  const textStyle = useTextStyle([styles.value, subTitle ? valueFont : null]);
  return (
    <Pressable
      ref={box}
      accessible={false}
      tabIndex={-1}
      disabled={disable}
      onPress={() => field.current?.focus()}
      style={[styles.box, isError && styles.wrongBox, isFocused && styles.focusedBox, containerStyle]}
    >
      <View style={STYLES.flx1}>
        <Text weight="semi" style={[styles.title, isError && styles.wrong]}>
          {title}
          {isRequire && <RequiredMark />}
        </Text>
        <TextField
          ref={field}
          accessibilityLabel={title}
          {...{ 'aria-invalid': isError, 'aria-required': isRequire, 'aria-describedby': message ? noteId : undefined }}
          accessibilityHint={message || undefined}
          {...input}
          placeholder={placeHolder}
          placeholderTextColor={THEME.SUB_TEXT}
          autoCapitalize="characters"
          editable={!disable}
          onFocus={() => setFocused(true)}
          onBlur={(event) => {
            setFocused(false);
            // This handler replaces the `onBlur` spread in from `input`, so it has to call that
            // one itself. On phones that call puts the form's text back into the field; the web
            // version has none.
            input.onBlur?.(event);
          }}
          style={textStyle}
        />
        {!!message && (
          <Text nativeID={noteId} style={[styles.title, styles.wrong]}>
            {message}
          </Text>
        )}
      </View>
      {isError && <Glyph name="information-circle-outline" color={THEME.RED} />}
    </Pressable>
  );
}

/**
 * `focusedBox` follows `wrongBox` in the box's style list and sets the same property, so a wrong
 * field has the focus colour until it loses focus.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginVertical: 8,
    marginHorizontal: 16,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.CARD_RADIUS,
    backgroundColor: THEME.WHITE,
  },
  wrongBox: { borderColor: THEME.RED },
  focusedBox: { borderColor: THEME.LINK },
  title: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
  wrong: { color: THEME.RED },
  value: { fontSize: THEME.FONT_H4, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
});
