/*
 * Keeps the state of a search, which is whether somebody is searching and the text so far, and
 * shares it between `SearchRow` and the caller's `SearchResult`. Focus in the field starts the
 * search: the title row shrinks, the header grows to the height of the window, and the results are
 * mounted below the field. Text flows from the field to the results, and the results can write it
 * back. Cancelling undoes all of this.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentType, useState } from 'react';
import { StyleSheet, type TextInputProps, useWindowDimensions, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { IconButton } from '../buttons/IconButton';
import { getLook } from '../theme/looks';
import { moving, MovingView } from '../motion/moving';
import { outOfReach } from '../overlay/outOfReach';
import { SafeArea } from '../screen/SafeArea';
import { SearchRow } from './SearchRow';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';
import { usePagePadding } from '../screen/usePagePadding';
import { usePageTitle } from './usePageTitle';

export interface SearchResultProps<Filter = unknown> {
  /**
   * Exactly what stands in the field, neither trimmed nor delayed. It is empty when the results
   * first appear.
   */
  searchText: string;
  params?: Filter;
  /**
   * Replaces the text in the field, so the results can change what is searched for.
   */
  onSearchText: (text: string) => void;
}

/**
 * The remaining text input props go on to `SearchRow`, but `value`, `onChangeText` and `onFocus`
 * are replaced here.
 */
interface ListingHeaderProps<Filter> extends TextInputProps {
  title?: string;
  goBack?: () => void;
  /** Fills the screen below the search field while somebody searches. */
  SearchResult?: ComponentType<SearchResultProps<Filter>>;
  params?: { filterOption?: Filter };
  /** How much of the search field is visible, from 0 to 1. */
  progress?: number;
}

/** The height that a list leaves free for this header, below the safe area at the top. */
export const LISTING_HEADER_HEIGHT = 96;

/** A header over the top of a list, with a title and a search that fills the whole screen while it is used. */
export function ListingHeader<Filter>({ title, goBack, SearchResult, params, progress = 1, ...field }: ListingHeaderProps<Filter>) {
  const { duration, box, hasGradient } = getLook().search;
  // Only `cancel` ends a search. Losing the focus doesn't, so the results stay when the keyboard
  // closes.
  const [searching, setSearching] = useState(false);
  const [searchText, setSearchText] = useState('');
  const window = useWindowDimensions();
  const paddingHorizontal = usePagePadding();
  usePageTitle(title);

  // Clears the text too, because the field stays mounted and the next search would otherwise begin
  // with the old words.
  const cancel = () => {
    setSearching(false);
    setSearchText('');
  };

  // The field fades faster than it shrinks: with a `progress` of 0.75 its opacity is 0.5 and its
  // scale 0.95, and from 0.5 downwards it is invisible.
  return (
    <View style={[styles.header, searching && { height: window.height }]}>
      <SafeArea edges="safeTop" style={styles.bar}>
        {hasGradient && (
          <LinearGradient colors={THEME.CYAN_LINE} start={THEME.START_LINE_GRADIENT_V} end={THEME.END_LINE_GRADIENT_V} style={StyleSheet.absoluteFill} />
        )}
        <MovingView
          {...outOfReach(searching)}
          style={[styles.titleRow, moving(duration, 'height', 'opacity'), { height: searching ? 8 : 48, opacity: searching ? 0 : 1 }]}
        >
          {goBack && <IconButton icon="chevron-back" label={strings('GoBack')} size={THEME.FONT_H2} onPress={goBack} style={styles.back} />}
          <Text weight="bold" numberOfLines={1} accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        </MovingView>
        <View
          style={{
            paddingHorizontal,
            opacity: Math.max(0, 2 * progress - 1),
            transform: [{ scale: 0.8 + 0.2 * progress }],
            pointerEvents: progress ? 'auto' : 'none',
          }}
        >
          <SearchRow
            {...field}
            searching={searching}
            duration={duration}
            box={box}
            value={searchText}
            onChangeText={setSearchText}
            onFocus={() => setSearching(true)}
            onCancel={cancel}
          />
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
 * Outside a search, the title row of 48, the field of 40 and the padding of 8 add up to
 * `LISTING_HEADER_HEIGHT`, so change them together.
 */
const styles = StyleSheet.create({
  header: { ...STYLES.absoluteTop, zIndex: 10, pointerEvents: 'box-none' },
  bar: { paddingBottom: 8, backgroundColor: THEME.WHITE },
  titleRow: STYLES.center,
  back: { position: 'absolute', left: 4, top: 2, zIndex: 1 },
  title: { maxWidth: '75%', fontSize: THEME.FONT_H5 + 1 },
  results: { flex: 1, backgroundColor: THEME.BACKGROUND_PRIMARY },
});
