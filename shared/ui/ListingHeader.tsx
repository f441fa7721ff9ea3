/*
 * Draws a list's header in two looks, at rest and searching, from two pieces of state: whether a
 * search is on and what has been typed. Focus on the field starts the search: the title row
 * shrinks, the header grows to the height of the window, and the caller's result view is mounted
 * with the text and the filter. That view can write the text back into the field. Cancelling is
 * the one way out of a search, and it unmounts the result view, so whatever state that view held
 * is gone by the next search.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentType, useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, type TextInputProps, useWindowDimensions, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { shownEdition } from './edition';
import { Glyph } from './Glyph';
import { IconButton } from './IconButton';
import { moving, MovingView } from './motion/moving';
import { outOfReach } from './overlay/outOfReach';
import { PressableScale } from './PressableScale';
import { SafeArea } from './SafeArea';
import { STYLES } from './styles';
import { Text, useTextStyle } from './Text';
import { THEME } from './theme';

/**
 * What a result view receives from the header, which owns the text; the view keeps no copy that
 * has to be brought in step.
 */
export interface SearchResultProps<Filter = unknown> {
  /**
   * The text as it stands after each keystroke, neither trimmed nor delayed; it is empty when a
   * search begins, so a result view has to cope with ''.
   */
  searchText: string;
  params?: Filter;
  /**
   * Replaces the text in the field, for instance with a suggestion that was picked; the new text
   * comes back through `searchText`.
   */
  onSearchText: (text: string) => void;
}

/**
 * Other properties of a text field go on to the input, but those that the header sets itself, such
 * as `value`, `onChangeText`, `onFocus` and `style`, win because they come after the spread.
 */
interface ListingHeaderProps<Filter> extends TextInputProps {
  title?: string;
  /**
   * Without it no back button is drawn. The button is placed absolutely, so the title stays
   * centred either way.
   */
  goBack?: () => void;
  /** Fills the screen under the search row while somebody searches. */
  SearchResult?: ComponentType<SearchResultProps<Filter>>;
  /**
   * Only `filterOption` is passed on, and the result view gets it under the name `params`.
   */
  params?: { filterOption?: Filter };
}

/** The room that a list leaves for this header, under the top inset. */
export const LISTING_HEADER_HEIGHT = 88;

/**
 * One entry for each value of `shownEdition()`, which is used as the key. `duration` goes to the
 * title row, the field and its two sides alike, so that they move together.
 */
const LOOKS = {
  global: { duration: 150, box: THEME.TELEGRAM_BACKGROUND },
  mainland: { duration: 200, box: 'rgba(255,255,255,.78)' },
};

/** Lies over the top of a list: a title, and a search that takes the whole screen while it is used. */
export function ListingHeader<Filter>({ title, goBack, SearchResult, params, ...field }: ListingHeaderProps<Filter>) {
  const edition = shownEdition();
  const { duration, box } = LOOKS[edition];
  const [searching, setSearching] = useState(false);
  const [searchText, setSearchText] = useState('');
  // Needed twice: a touch on the box focuses the input through it, and `cancel` blurs it.
  const input = useRef<TextInput>(null);
  // Read through the hook, so an open search gets its new height when the window is turned or
  // resized.
  const window = useWindowDimensions();
  const inputStyle = useTextStyle(styles.input);
  // At rest the field stands in the middle of its box.
  const side = <MovingView style={[moving(duration, 'flexGrow'), { flexGrow: searching ? 0 : 1 }]} />;

  // Blurring alone would not end the search, since losing focus changes no state here: the results
  // stay up when the keyboard is closed. That is why the flag is reset as well.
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
        <MovingView
          {...outOfReach(searching)}
          style={[styles.titleRow, moving(duration, 'height', 'opacity'), { height: searching ? 8 : 40, opacity: searching ? 0 : 1 }]}
        >
          {goBack && <IconButton icon="chevron-back" label={strings('GoBack')} size={THEME.FONT_H2} onPress={goBack} style={styles.back} />}
          <Text weight="bold" numberOfLines={1} accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        </MovingView>
        <View style={styles.searchRow}>
          <View style={[styles.box, { backgroundColor: box }, searching && styles.focused]}>
            {/* A touch anywhere in the box begins the search. */}
            <Pressable accessible={false} tabIndex={-1} onPress={() => input.current?.focus()} style={StyleSheet.absoluteFill} />
            {side}
            <MovingView style={[styles.field, moving(duration, 'flexGrow'), { flexGrow: searching ? 1 : 0 }]}>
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
            </MovingView>
            {side}
          </View>
          {searching && (
            <PressableScale onPress={cancel} style={styles.cancel}>
              <Text style={styles.cancelText}>{strings('cancel')}</Text>
            </PressableScale>
          )}
        </View>
      </SafeArea>
      {searching && (
        <View style={styles.results}>
          {SearchResult && <SearchResult searchText={searchText} params={params?.filterOption} onSearchText={setSearchText} />}
        </View>
      )}
    </View>
  );
}

/**
 * At rest the title row (40), the box (40) and the bottom padding (8) make 88, the value of
 * LISTING_HEADER_HEIGHT, so change them together. The box has its border of 1 in both looks and
 * only the colour changes, so nothing shifts on focus. `overWord` is 38 high, the 40 of the box
 * less two borders, and starts after the default size of the glyph plus the gap of 8, exactly over
 * the invisible word.
 */
const styles = StyleSheet.create({
  header: { ...STYLES.absoluteTop, zIndex: 10, pointerEvents: 'box-none' },
  bar: { paddingBottom: 8, backgroundColor: THEME.WHITE },
  titleRow: STYLES.center,
  back: { position: 'absolute', left: 4, top: 0, zIndex: 1 },
  title: { maxWidth: '75%', fontSize: THEME.FONT_H5 + 1 },
  searchRow: { ...STYLES.rows, gap: 4, paddingHorizontal: 12 },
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
  results: { flex: 1, backgroundColor: THEME.WHITE },
});
