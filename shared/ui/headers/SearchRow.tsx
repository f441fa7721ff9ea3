/*
 * Moves a search field between two layouts: narrow in the middle of its box, or filling the box
 * beside a cancel button. It holds no search state itself. A touch focuses the input, the owner's
 * `onFocus` is expected to set `searching`, and the new value starts the animation. The cancel
 * button and the back key both end the search through `cancel`.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, type TextInputProps, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '../pictures/Glyph';
import { moving, MovingView } from '../motion/moving';
import { useBackKey } from '../overlay/useBackKey';
import { useIsInFront } from '../overlay/useIsInFront';
import { PressableScale } from '../buttons/PressableScale';
import { STYLES } from '../theme/styles';
import { Text, useTextStyle } from '../texts/Text';
import { TextField, type TextFieldHandle } from '../texts/TextField';
import { THEME } from '../theme/theme';

interface SearchRowProps extends TextInputProps {
  /** Somebody is searching: the field fills the row, next to a button that ends the search. */
  searching: boolean;
  /**
   * Called after the field has lost the focus. The owner must set `searching` to false here.
   */
  onCancel: () => void;
  duration?: number;
  /** The background colour of the field. */
  box?: string;
}

/** A search field. Until somebody searches, the word "Search" stands in its middle, and a touch anywhere in the field begins the search. */
export function SearchRow({ searching, onCancel, duration = 250, box = THEME.TELEGRAM_BACKGROUND, ...field }: SearchRowProps) {
  const input = useRef<TextFieldHandle>(null);
  const inputStyle = useTextStyle(styles.input);
  // Used on both sides of the field. If the box has 300 points inside and the field needs 100,
  // each side grows to 100. While searching, the sides shrink to 0 and the field takes all 300.
  const side = <MovingView style={[moving(duration, 'flexGrow'), { flexGrow: searching ? 0 : 1 }]} />;

  const cancel = () => {
    // Without this, the field would keep the focus, and touching it again would give no new focus
    // event to start the next search.
    input.current?.blur();
    onCancel();
  };
  // The hook stands before `&&` so that it runs on each render. In the other order, it would be
  // skipped while nobody searches, which breaks the rules of hooks.
  useBackKey(useIsInFront() && searching, cancel);

  return (
    <View style={styles.row}>
      <View style={[styles.box, { backgroundColor: box }, searching && styles.focused]}>
        <Pressable accessible={false} tabIndex={-1} onPress={() => input.current?.focus()} style={StyleSheet.absoluteFill} />
        {side}
        <MovingView style={[styles.field, moving(duration, 'flexGrow'), { flexGrow: searching ? 1 : 0 }]}>
          <Glyph name="search-outline" color={THEME.DARK_TEXT} />
          {/* Makes the field as wide as the word "Search" until somebody searches. */}
          <Text aria-hidden style={styles.word}>
            {strings('search')}
          </Text>
          <TextField
            {...field}
            clearButtonMode="while-editing"
            returnKeyType="search"
            submitBehavior="submit"
            ref={input}
            accessibilityLabel={strings('search')}
            placeholder={strings('search')}
            placeholderTextColor={THEME.DARK_TEXT}
            style={[inputStyle, styles.overWord]}
          />
        </MovingView>
        {side}
      </View>
      {searching && (
        <PressableScale onPress={cancel} style={styles.cancel}>
          <Text style={styles.cancelText}>{strings('cancel')}</Text>
        </PressableScale>
      )}
    </View>
  );
}

/**
 * `overWord` lays the input over the invisible word, so both need the same font size. Its `left`
 * leaves room for the sign and the gap of 8, and its height is the box's 40 less two borders of 1.
 * The unfocused border keeps its width, so focus moves nothing.
 */
const styles = StyleSheet.create({
  row: { ...STYLES.rows, gap: 4, paddingHorizontal: 12 },
  box: {
    ...STYLES.rows,
    flex: 1,
    height: 40,
    paddingHorizontal: 11,
    borderWidth: 1,
    borderColor: THEME.TRAN,
    borderRadius: THEME.CARD_RADIUS,
  },
  focused: { borderColor: THEME.LINK },
  field: { ...STYLES.rows, gap: 8, pointerEvents: 'box-none' },
  word: { fontSize: THEME.FONT_H6, opacity: 0, paddingRight: 4 },
  input: { fontSize: THEME.FONT_H6 },
  overWord: { position: 'absolute', left: THEME.FONT_H4 + 8, right: 0, height: 38, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
  cancel: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 8 },
  cancelText: { fontSize: THEME.FONT_H5 },
});
