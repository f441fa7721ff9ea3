/*
 * Draws a field whose value is chosen elsewhere, as a button inside the shared frame. It first
 * works out whether the field is empty and whether its error still applies, and derives the text,
 * the note and the signs from that. Sighted people and screen readers get the same value and
 * message. A picture takes the place of the text and has a press of its own.
 */
import { useId } from 'react';
import { StyleSheet } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { FieldFrame, type FieldFrameProps, WrongSign } from './FieldFrame';
import { inSentence } from './inSentence';
import type { ManualInputProps } from './ManualInput.types';

type OptionRowProps = FieldFrameProps &
  Pick<ManualInputProps, 'value' | 'placeholder' | 'requiredNote' | 'errorText' | 'disabled' | 'isReview' | 'rightIcon' | 'image' | 'onImage' | 'font'> & {
    onPress?: () => void;
  };

/** Shows the chosen option, and opens the list of options. */
export function OptionRow({
  value,
  placeholder,
  requiredNote,
  errorText,
  disabled,
  isReview,
  rightIcon = 'chevron-forward',
  image,
  onImage,
  font,
  onPress,
  ...frame
}: OptionRowProps) {
  // These are only read here and stay in `frame`. The frame gets them all first, and the adjusted
  // label style, mark, error and note after that, so the adjusted ones win.
  const { label = '', required, error, note, labelStyle } = frame;
  // Ties the button to the line under it. It is passed on only when there is a message, as the
  // frame draws no such line without one.
  const noteId = useId();
  // The number 0 is a value, and so is a picture.
  const isEmpty = !image && (value == null || value === '');
  // An error without a text only says that something is missing. With `error` set, the value "A"
  // and no `errorText`, the row isn't marked as wrong and keeps its ordinary note.
  const isWrong = error && (isEmpty || Boolean(errorText));
  const shown = isEmpty ? (placeholder ?? strings(required ? 'required' : 'optional')) : String(value ?? '');
  // A wrong field without a text of its own is empty, so asking people to choose something fits.
  const message = isWrong ? errorText || `${strings('choose')} ${inSentence(label)}` : note;
  // A row that can only be read has no sign. A disabled row has one only while it has an error.
  const hasSign = !isReview && (!disabled || error);
  return (
    <FieldFrame
      {...frame}
      labelStyle={[font, labelStyle]}
      required={required || requiredNote}
      error={isWrong}
      note={message}
      noteId={noteId}
      button={{
        disabled: disabled || isReview,
        onPress,
        accessibilityLabel: `${label}, ${shown}`,
        accessibilityHint: message,
        'aria-describedby': message && noteId,
      }}
      right={
        <>
          {error && isEmpty && <WrongSign />}
          {hasSign && <Glyph name={rightIcon} size={18} color={THEME.SUB_TITLE} />}
        </>
      }
    >
      {image ? (
        <PressableScale disabled={!onImage} accessibilityLabel={label} onPress={onImage} style={styles.image}>
          <Picture alt="" source={image.path || image.downloadUrl} contentFit="cover" style={StyleSheet.absoluteFill} />
        </PressableScale>
      ) : (
        <Text weight={isEmpty ? undefined : 'semi'} style={[styles.value, isEmpty && styles.empty, isEmpty && error && styles.wrong]}>
          {shown}
        </Text>
      )}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  value: { fontSize: THEME.FONT_H6 },
  empty: { color: THEME.SUB_TEXT },
  wrong: { color: THEME.RED },
  image: { width: 60, height: 40, borderRadius: THEME.RADIUS, overflow: 'hidden', backgroundColor: THEME.IMAGE_BACKGROUND },
});
