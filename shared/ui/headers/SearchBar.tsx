import { useEffect, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '../pictures/Glyph';
import { IconButton } from '../buttons/IconButton';
import { Spinner } from '../screen/Spinner';
import { STYLES } from '../theme/styles';
import { Text, useTextStyle } from '../texts/Text';
import { TextField, type TextFieldHandle } from '../texts/TextField';
import { THEME } from '../theme/theme';
import { usePagePadding } from '../screen/usePagePadding';

/** In milliseconds: the time in which a page opens. If the field got the focus earlier, the opening would be disturbed. */
const FOCUS_DELAY = 300;

interface SearchBarProps extends Pick<TextInputProps, 'placeholder' | 'autoFocus' | 'onChangeText'> {
  value?: string;
  /** Puts the cursor into the field when the page is already open. */
  isFocus?: boolean;
  /** The search is running. */
  loading?: boolean;
  /** The bar only opens a search on another page, so all of it is one button. */
  isButton?: boolean;
  onPress?: () => void;
  /** Adds a square button on the right. `useGradient` makes the button stand out. */
  onRightPress?: () => void;
  rightIcon?: GlyphName;
  useGradient?: boolean;
  noShadow?: boolean;
  noBackground?: boolean;
  /** The colour of the field. */
  background?: string;
  style?: StyleProp<ViewStyle>;
}

/** The search field above a list that is filtered while somebody types. */
export function SearchBar({
  value = '',
  onChangeText,
  placeholder = strings('search'),
  autoFocus,
  isFocus,
  loading,
  isButton,
  onPress,
  background,
  ...look
}: SearchBarProps) {
  const { onRightPress, rightIcon, useGradient, noShadow, noBackground, style } = look;
  const textStyle = useTextStyle(styles.input);
  const field = useRef<TextFieldHandle>(null);
  useEffect(() => {
    if (!isFocus) return undefined;
    const focusing = setTimeout(() => field.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(focusing);
  }, [isFocus]);

  return (
    <View style={[styles.bar, !noShadow && STYLES.shadow_facebook, noBackground && styles.bare, { paddingHorizontal: 12 + usePagePadding() }, style]}>
      <View style={[styles.box, background !== undefined && { backgroundColor: background }]}>
        {loading ? <Spinner size={20} color={THEME.SUB_TEXT} /> : <Glyph name="search-outline" color={THEME.SUB_TEXT} />}
        {isButton ? (
          <Text numberOfLines={1} style={[styles.input, styles.word]}>
            {placeholder}
          </Text>
        ) : (
          <TextField
            ref={field}
            value={value}
            onChangeText={onChangeText}
            placeholder={placeholder}
            placeholderTextColor={THEME.SUB_TEXT}
            accessibilityLabel={placeholder}
            autoFocus={autoFocus}
            returnKeyType="search"
            style={textStyle}
          />
        )}
        {value !== '' && !isButton && (
          <IconButton icon="close-circle" label={strings('cancel')} size={18} color={THEME.SUB_TEXT} onPress={() => onChangeText?.('')} />
        )}
      </View>
      {isButton && <Pressable accessibilityRole="button" accessibilityLabel={placeholder} onPress={onPress} style={StyleSheet.absoluteFill} />}
      {onRightPress && rightIcon && (
        <IconButton
          icon={rightIcon}
          label={strings('Moreoptions')}
          color={useGradient ? THEME.WHITE : THEME.SUB_TEXT}
          onPress={onRightPress}
          style={[styles.right, useGradient && { backgroundColor: THEME.LINK }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...STYLES.rows, gap: 8, paddingVertical: 12, backgroundColor: THEME.WHITE },
  bare: { backgroundColor: THEME.TRAN },
  box: { ...STYLES.rows, flex: 1, gap: 8, height: 44, paddingLeft: 12, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.SEARCH_BG },
  input: { flex: 1, minWidth: 0, fontSize: THEME.FONT_H6, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
  word: { color: THEME.SUB_TEXT },
  right: { borderRadius: THEME.CARD_RADIUS },
});
