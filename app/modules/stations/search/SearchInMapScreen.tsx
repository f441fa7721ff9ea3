/*
 * Draws the search page: a bar with a back button and a text field, and below it the matching
 * stations or a placeholder. The text, the results and both progress flags come in as props, so
 * the search itself runs elsewhere and nothing typed is kept here. Each keystroke leaves through
 * onChangeText, and a press on a row hands the whole station to onMarkerPress. When the list is
 * empty, the text, the connection and isAnswered together decide which placeholder takes its
 * place.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import type { PoliceStation } from '@/shared/domain/records/places';
import { getStationTitle } from '@/shared/domain/stations/stations';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Button } from '@/shared/ui/buttons/Button';
import { DISMISS_KEYBOARD } from '@/shared/ui/screen/dismissKeyboard';
import { EmptyScreen } from '@/shared/ui/lists/EmptyScreen';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { IMAGES } from '@/shared/ui/pictures/images';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { SearchBar } from '@/shared/ui/headers/SearchBar';
import { Skeleton } from '@/shared/ui/lists/Skeleton';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { emergencyCall } from '../emergencyCall';

/**
 * The two flags do different jobs: loading reaches the search bar alone, while isAnswered decides
 * whether an empty list may be called a result.
 */
interface SearchInMapScreenProps {
  text: string;
  /**
   * SearchInMapContainer passes an empty array while the trimmed text is empty, so results of an
   * earlier word don't stay below a cleared field.
   */
  data: readonly PoliceStation[];
  loading: boolean;
  /** Whether the results belong to the present text, and not to an earlier one. */
  isAnswered: boolean;
  /**
   * Receives the text exactly as typed. The container trims it for the search but gives the
   * untrimmed text back, so a space between two words isn't lost while typing.
   */
  onChangeText: (text: string) => void;
  onMarkerPress: (station: PoliceStation) => void;
  goBack: () => void;
}

/**
 * The placeholder is the list's ListEmptyComponent, so earlier results stay visible while a new
 * word is being typed, and a skeleton appears just when there are no rows to keep. Taps are
 * "handled" by the rows even with the keyboard open; otherwise the first tap on a station would
 * merely close the keyboard.
 */
export function SearchInMapScreen({ text, data, loading, isAnswered, onChangeText, onMarkerPress, goBack }: SearchInMapScreenProps) {
  const paddingHorizontal = usePagePadding();
  return (
    <View style={STYLES.containerWhite}>
      <SafeArea edges="safeTop" style={styles.bar}>
        <IconButton icon="chevron-back" label={strings('GoBack')} size={THEME.FONT_H2} onPress={goBack} />
        <SearchBar value={text} onChangeText={onChangeText} loading={loading} autoFocus noShadow style={styles.field} />
      </SafeArea>
      <FlatList
        data={data}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => <RecentSearchComponent item={item} onPress={() => onMarkerPress(item)} />}
        showsVerticalScrollIndicator={false}
        keyboardDismissMode={DISMISS_KEYBOARD}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<NothingFound text={text} isAnswered={isAnswered} />}
        contentContainerStyle={[styles.list, { paddingHorizontal }]}
      />
    </View>
  );
}

/**
 * The order of the checks matters. No text gives the hint on how to search, then an unanswered
 * search gives the skeleton, and what is left counts as no result. Without the second check,
 * typing a word would show "no content" during the container's pause of 500 ms, before the search
 * has even begun.
 */
function NothingFound({ text, isAnswered }: { text: string; isAnswered: boolean }) {
  // Being offline skips the skeleton, so the person gets the connection message and the call
  // button at once instead of a wait.
  const isOffline = useIsOffline();
  if (!text) return <EmptyScreen noBackground title={strings('Findstation')} description={strings('FindstationDes')} />;
  if (!isOffline && !isAnswered) return <Skeleton />;
  // Called without a station kind, since a search by word isn't tied to one. NoStations passes its
  // kind to the same function.
  const { text: label, onPress } = emergencyCall();
  return (
    <EmptyScreen
      noBackground
      picture={isOffline ? IMAGES.NO_CONNECTION : undefined}
      title={strings(isOffline ? 'checkConnectTitle' : 'Nocontent')}
      description={strings(isOffline ? 'firstSyncWaiting' : 'NocontentDes')}
    >
      <Button kind="destructive" icon="call" label={label} onPress={onPress} style={styles.call} />
    </EmptyScreen>
  );
}

/**
 * The title follows the language of the app, so the language is read in each row through the hook
 * and needs no prop from the list.
 */
function RecentSearchComponent({ item, onPress }: { item: PoliceStation; onPress: () => void }) {
  const { language } = useHookLanguage();
  return (
    <PressableScale onPress={onPress} style={styles.row}>
      <View style={styles.badge}>
        <Glyph name="location-outline" />
      </View>
      <View style={styles.texts}>
        <Text weight="bold">{getStationTitle(item, language)}</Text>
        <Text style={styles.contact}>
          {strings('Contactnumber')}:{' '}
          <Text weight="bold" style={styles.number}>
            {item.phone_line1}
          </Text>
        </Text>
      </View>
      <Glyph name="chevron-forward" size={18} color={THEME.SUB_TITLE} />
    </PressableScale>
  );
}

/**
 * In list, flexGrow lets the content fill the height of the page even without rows, which gives
 * the placeholder the full space. The badge is a circle because its radius of 22 is half of its
 * side of 44.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  field: { flex: 1, paddingLeft: 0 },
  call: { marginTop: 8 },
  list: { flexGrow: 1, paddingBottom: 80 },
  row: { ...STYLES.rows, gap: 12, paddingHorizontal: 12 },
  badge: { ...STYLES.center, width: 44, height: 44, borderRadius: 22, backgroundColor: THEME.SEARCH_BG },
  texts: { flex: 1, gap: 2, paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  contact: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
  number: { color: THEME.LINK },
});
