/*
 * Draws a search field whose text belongs to the caller. Typing and the clear button both report
 * through `onChangeText`, and the field changes once the new `value` comes back.
 */
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/Glyph';
import { IconButton } from '@/shared/ui/IconButton';
import { STYLES } from '@/shared/ui/styles';
import { useTextStyle } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { usePagePadding } from '@/shared/ui/usePagePadding';

type SearchBarProps = Pick<TextInputProps, 'placeholder' | 'autoFocus'> & { value: string; onChangeText: (text: string) => void };

/** The search above a list that narrows as one types. */
export function SearchBar({ value, onChangeText, placeholder, autoFocus }: SearchBarProps) {
  const textStyle = useTextStyle(styles.input);
  // The page padding is added to a base of 12, so a padding of 20 gives 32. The placeholder
  // doubles as the label for screen readers, since no other text names the field. The clear button
  // shows only while there is text to remove.
  return (
    <View style={[styles.bar, { paddingHorizontal: 12 + usePagePadding() }]}>
      <View style={styles.box}>
        <Glyph name="search-outline" color={THEME.SUB_TEXT} />
        <TextInput
          value={value}
          onChangeText={onChangeText}
          placeholder={placeholder}
          placeholderTextColor={THEME.SUB_TEXT}
          accessibilityLabel={placeholder}
          autoFocus={autoFocus}
          autoCorrect={false}
          returnKeyType="search"
          style={textStyle}
        />
        {value !== '' && <IconButton icon="close-circle" label={strings('cancel')} size={18} color={THEME.SUB_TEXT} onPress={() => onChangeText('')} />}
      </View>
    </View>
  );
}

/**
 * `minWidth: 0` lets the input shrink in a browser, so the clear button stays inside the box. The
 * outline width of 0 removes the browser's own focus ring.
 */
const styles = StyleSheet.create({
  bar: { paddingVertical: 12, backgroundColor: THEME.WHITE },
  box: { ...STYLES.rows, gap: 8, height: 44, paddingLeft: 12, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.SEARCH_BG },
  input: { flex: 1, minWidth: 0, fontSize: THEME.FONT_H6, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
});
