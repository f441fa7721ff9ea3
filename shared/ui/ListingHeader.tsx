import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentType, useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, type TextInputProps, useWindowDimensions, View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { strings } from '@/shared/i18n/catalogue';
import { shownEdition } from './edition';
import { Glyph } from './Glyph';
import { IconButton } from './IconButton';
import { PressableScale } from './PressableScale';
import { SafeArea } from './SafeArea';
import { STYLES } from './styles';
import { Text, useTextStyle } from './Text';
import { THEME } from './theme';

export interface SearchResultProps<Filter = unknown> {
  searchText: string;
  params?: Filter;
  onSearchText(text: string): void;
}

interface ListingHeaderProps<Filter> extends TextInputProps {
  title?: string;
  goBack?(): void;
  /** How much of the search row is seen, from 0 to 1. */
  progress?: SharedValue<number>;
  /** Fills the screen under the search row while somebody searches. */
  SearchResult?: ComponentType<SearchResultProps<Filter>>;
  params?: { filterOption?: Filter };
}

/** Height of the title row and of the search row; a list keeps this much free under the top inset. */
export const LISTING_HEADER_HEIGHT = 108;

const LOOKS = {
  global: { duration: 150, box: THEME.TELEGRAM_BACKGROUND },
  mainland: { duration: 200, box: 'rgba(255,255,255,.78)' },
};

/** Lies over the top of a list: title, and a search that takes the whole screen while it is used. */
export function ListingHeader<Filter>({ title, goBack, progress, SearchResult, params, ...field }: ListingHeaderProps<Filter>) {
  const edition = shownEdition();
  const { duration, box } = LOOKS[edition];
  const [searching, setSearching] = useState(false);
  const [searchText, setSearchText] = useState('');
  const input = useRef<TextInput>(null);
  const window = useWindowDimensions();
  const inputStyle = useTextStyle(styles.input);

  const focus = useDerivedValue(() => withTiming(searching ? 1 : 0, { duration }), [searching]);
  const titleRow = useAnimatedStyle(() => ({ opacity: 1 - focus.value, marginTop: interpolate(focus.value, [0, 1], [0, 8 - TITLE_HEIGHT]) }));
  const searchRow = useAnimatedStyle(() => {
    const seen = progress?.value ?? 1;
    return {
      opacity: interpolate(seen, [0.5, 1], [0, 1], 'clamp'),
      transform: [{ scale: interpolate(seen, [0, 1], [0.8, 1], 'clamp') }],
      pointerEvents: seen === 0 ? 'none' : 'auto',
    };
  });

  // At rest the field stands in the middle of its box.
  const side = useAnimatedStyle(() => ({ flexGrow: 1 - focus.value }));
  const middle = useAnimatedStyle(() => ({ flexGrow: focus.value }));

  const cancel = () => {
    setSearching(false);
    setSearchText('');
    input.current?.blur();
  };

  return (
    <View style={[styles.header, searching && { height: window.height }]}>
      <SafeArea edges="safeTop" style={styles.bar}>
        {edition === 'mainland' && (
          <LinearGradient colors={THEME.CYAN_LINE} start={THEME.START_LINE_GRADIENT_V} end={THEME.END_LINE_GRADIENT_V} style={StyleSheet.absoluteFill} />
        )}
        <Animated.View style={[styles.titleRow, titleRow]} aria-hidden={searching}>
          {goBack && <IconButton icon="chevron-back" label={strings('GoBack')} size={THEME.FONT_H2} onPress={goBack} style={styles.back} />}
          <Text weight="bold" numberOfLines={1} accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        </Animated.View>
        <Animated.View style={[styles.searchRow, searchRow]}>
          <View style={[styles.box, { backgroundColor: box }, searching && styles.focused]}>
            <Animated.View style={side} />
            {/* A touch anywhere in the box begins the search. */}
            <Pressable accessible={false} tabIndex={-1} onPress={() => input.current?.focus()} style={StyleSheet.absoluteFill} />
            <Animated.View style={[styles.field, middle]}>
              <Glyph name="search-outline" color={THEME.DARK_TEXT} />
              {/* Gives the field at rest the width of its word. */}
              <Text aria-hidden style={styles.word}>
                {strings('search')}
              </Text>
              <TextInput
                {...field}
                ref={input}
                accessibilityLabel={strings('search')}
                placeholder={strings('search')}
                placeholderTextColor={THEME.DARK_TEXT}
                value={searchText}
                onChangeText={setSearchText}
                onFocus={() => setSearching(true)}
                clearButtonMode="while-editing"
                returnKeyType="search"
                submitBehavior="submit"
                autoCorrect={false}
                style={[inputStyle, styles.overWord]}
              />
            </Animated.View>
            <Animated.View style={side} />
          </View>
          {searching && (
            <PressableScale onPress={cancel} style={styles.cancel}>
              <Text style={styles.cancelText}>{strings('cancel')}</Text>
            </PressableScale>
          )}
        </Animated.View>
      </SafeArea>
      {searching && (
        <View style={styles.results}>
          {SearchResult && <SearchResult searchText={searchText} params={params?.filterOption} onSearchText={setSearchText} />}
        </View>
      )}
    </View>
  );
}

const TITLE_HEIGHT = 52;

const styles = StyleSheet.create({
  header: { ...STYLES.absoluteTop, zIndex: 10, pointerEvents: 'box-none' },
  bar: { overflow: 'hidden', paddingBottom: 12, backgroundColor: THEME.WHITE },
  titleRow: { ...STYLES.center, height: TITLE_HEIGHT },
  back: { position: 'absolute', left: 4, top: 4, zIndex: 1 },
  title: { maxWidth: '75%', fontSize: THEME.FONT_H5 + 1 },
  searchRow: { ...STYLES.rows, gap: 4, paddingHorizontal: 12 },
  box: { ...STYLES.rows, flex: 1, height: 44, paddingHorizontal: 11, borderWidth: 1, borderColor: THEME.TRAN, borderRadius: THEME.CARD_RADIUS },
  focused: { borderColor: THEME.LINK },
  field: { ...STYLES.rows, gap: 8, pointerEvents: 'box-none' },
  word: { fontSize: THEME.FONT_H6, opacity: 0, paddingRight: 4 },
  input: { fontSize: THEME.FONT_H6 },
  overWord: { position: 'absolute', left: THEME.FONT_H4 + 8, right: 0, height: 44, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
  cancel: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 8 },
  cancelText: { fontSize: THEME.FONT_H5 },
  results: { flex: 1, backgroundColor: THEME.WHITE },
});
